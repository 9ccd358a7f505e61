/*
 * Draws the camp's pictures: three soldiers as tall portraits and as busts, round signs for its
 * states, and a drill ground as the backdrop. The soldiers are variations of one look, so a change
 * to PRIVATE reaches every trait they don't override. The drill ground is built from back to
 * front, and its props are set in place through the helper at, which keeps its shift from the
 * rest.
 */
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { disc, fade, glow, goldRim, hills, line, polygon } from '../../brush/shapes';
import { sized, type Thing } from '../../city/kit/iso';
import { banner, brazier, tent, weaponRack } from '../../city/kit/props';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { lock } from '../../pictures/marks';
import { drum, banner as flag, hourglass } from '../../pictures/pictograms';
import type { Look } from '../hero/looks';
import type { Person } from '../hero/people/figure';
import { figure, halfFigure } from '../hero/people/views';

const PRIVATE: Look = {
  face: 'square',
  skin: '#e2b083',
  eyes: 'keen',
  hair: '#262230',
  beard: 'short',
  headdress: 'helmet',
  dress: 'armour',
  main: '#c9322c',
  accent: '#82203a',
  metal: '#66707f',
  weapon: 'sabre',
  marks: [],
};
/**
 * The given fields replace those of PRIVATE one by one; an empty look, as for FOOTMAN, leaves them
 * all as they are.
 */
const soldier = (id: number, look: Partial<Look>): Person => ({ id, quality: 3, look: { ...PRIVATE, ...look } });
const FOOTMAN = soldier(1, {});
const RIDER = soldier(2, {
  face: 'lean',
  beard: 'moustache',
  headdress: 'winged',
  main: '#3568bd',
  accent: '#27397a',
  metal: '#cfd9e4',
  weapon: 'spear',
});
const ARCHER = soldier(3, {
  face: 'young',
  beard: 'none',
  headdress: 'band',
  main: '#2f8a4c',
  accent: '#b98535',
  metal: '#b07c48',
  weapon: 'bow',
});

function at(g: Pen, x: number, y: number, draw: Thing): void {
  g.save();
  g.translate(x, y);
  draw(g);
  g.restore();
}

/** Large, and fading out at the knees, where the banner ends. */
const portrait =
  (who: Person): Draw =>
  (g, w, h) => {
    // Drawn 1.4 times as tall as the picture, 482 for 344, so the lower part falls below the edge.
    figure(who)(g, w, h * 1.4);
    // From here on painting erases, by the paint's opacity and not its colour. It isn't set back
    // here, so the fade has to stay the last step.
    g.globalCompositeOperation = 'destination-out';
    g.fillStyle = fade(g, h * 0.14, ['#00000000', '#000000'], 'y', h * 0.86);
    g.fillRect(0, h * 0.86, w, h * 0.14);
  };

/** Tents behind a palisade at dusk. The right is dim, for what is written there. */
const drillGround: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#3a4a5c', '#d89858', '#f0cc88', '#8a6a40', '#3a2a1a']);
  g.fillRect(0, 0, w, h);
  hills(g, w, h * 0.56, h * 0.36, '#7a6458', 'beyond the camp', 6);
  hills(g, w, h * 0.6, h * 0.18, '#4a4438', 'near the camp', 4);
  for (let x = -4; x < w; x += 11) {
    // Three heights in turn make the tops uneven: x = 7, 18 and 29 add 3, 0 and 6.
    const top = h * 0.47 + (x % 3) * 3;
    polygon(g, [x, top + 8], [x + 5, top], [x + 10, top + 8], [x + 10, h * 0.62], [x, h * 0.62]);
    // Starts anew at each stake's left side, so each is shaded as if round.
    g.fillStyle = fade(g, 10, ['#7a5632', '#42301c'], 'x', x);
    g.fill();
  }
  line(g, '#2e2012', 3, [0, h * 0.55], [w, h * 0.55]);
  for (const x of [24, 250, 410, 560]) at(g, x, h * 0.7, sized(1.7, tent(30, '#b5342a')));
  for (const x of [40, 232, 486]) at(g, x, h * 0.74, sized(2.2, banner('#b5342a', '兵')));
  at(g, 36, h * 0.93, sized(2, weaponRack));
  at(g, 250, h * 0.92, sized(2, brazier));
  // Goes over the finished scene, but under the gold line, which stays bright.
  g.fillStyle = fade(g, w, ['#14100d00', '#14100d10', '#14100dc8', '#14100dd0', '#14100dd8', '#14100de0'], 'x');
  g.fillRect(0, 0, w, h);
  line(g, GOLD, 3, [0, h], [w, h]);
};

const medallion =
  (ground: string, emblem: Draw, size = 0.66): Draw =>
  (g, w, h) => {
    disc(g, w / 2, h / 2, w / 2 - 3);
    g.fillStyle = glow(g, w / 2, h * 0.4, w * 0.6, [ground, '#1a120c']);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 4;
    g.stroke();
    // Centres the emblem: at 0.66 in a picture of 112 it is about 74 wide, with 19 free on each
    // side.
    at(g, (w * (1 - size)) / 2, (h * (1 - size)) / 2, () => emblem(g, w * size, h * size));
  };

/**
 * The two sets differ in order: 2 is the archer among the portraits and the rider among the busts.
 */
export default {
  frames: {
    camp: {
      campSolid_1: [280, 344, portrait(FOOTMAN)],
      campSolid_2: [280, 344, portrait(ARCHER)],
      campSolid_3: [280, 344, portrait(RIDER)],
      camp_bust_1: [176, 160, halfFigure(FOOTMAN)],
      camp_bust_2: [176, 160, halfFigure(RIDER)],
      camp_bust_3: [176, 160, halfFigure(ARCHER)],
      camp_state_0: [112, 112, medallion('#4a443c', lock, 0.46)],
      camp_state_1: [112, 112, medallion('#3c7a54', hundred(flag('募')))],
      camp_state_3: [112, 112, medallion('#b06a28', hundred(drum))],
      camp_state_4: [112, 112, medallion('#3c5a80', hundred(hourglass))],
    },
  },
  addresses: [[/\/barracksBg$/, () => [624, 350, drillGround]]],
} satisfies Pictures;
