/*
 * Paints the pictures of a scratch card event: the covered card, the opened card, the faces shown
 * on it, a booth with its keeper and a tall background. The covered and the opened card share one
 * border painter, which clips whatever ground it is handed. The faces come from a list, so the
 * order of that list decides the number in each picture's name. The export ties the painters to
 * their sizes and to a frame name or an address.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, type Tone } from '../../brush/colours';
import { clear, cloud, fade, goldRim, inkPaper, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { coffer, crystal, shell, signet, ticket } from '../../pictures/items/things';
import { book, hourglass, ingot, lucky, type Pictogram } from '../../pictures/pictograms';
import { cloudBank, dusk, heavens, motes, shine, sunburst } from '../heroParty/splendour';
import { Keeper, PLUM, stall } from '../recharge/stall';
import { thing } from '../sweep/vista';

const FAIR: Tone = { light: '#c8643c', base: '#7a2030', dark: '#2c0c1c' };

/** What a scratched card shows, from 1; the last is the card that everybody looks for. */
const FACES: readonly Pictogram[] = [
  ingot,
  shell('purple'),
  coffer('gold'),
  book('兵'),
  crystal('blue'),
  signet('jade'),
  ticket('换'),
  hourglass,
  lucky('福'),
];

/**
 * Fills three rounded shapes, each inside the last. The gold starts 2 from the edge and the ink at
 * 6, so 4 of gold stay visible; the ground is clipped at 7, which leaves a thin ink line around
 * it.
 */
function frame(g: Parameters<Draw>[0], w: number, h: number, ground: () => void): void {
  rounded(g, 2, 2, w - 4, h - 4, 12);
  g.fillStyle = goldRim(g, h);
  g.fill();
  rounded(g, 6, 6, w - 12, h - 12, 9);
  g.fillStyle = INK;
  g.fill();
  // The clip lasts until the restore, so `ground` may paint the full width and height without
  // spilling over the rim.
  g.save();
  rounded(g, 7, 7, w - 14, h - 14, 8);
  g.clip();
  ground();
  g.restore();
}

/** The silver foil that the player scratches off a card. */
const foil: Draw = (g, w, h) =>
  frame(g, w, h, () => {
    g.fillStyle = fade(g, w, ['#8f949c', '#e8ecf0', '#a8adb4', '#f4f6f8', '#9a9fa8', '#d0d4da'], 'x');
    g.fillRect(0, 0, w, h);
    g.strokeStyle = clear('#ffffff', 0.35);
    g.lineWidth = 1;
    // Each line climbs as far to the right as the card is high. Starting at -h, here -142, makes
    // the first one end in the top left corner, so the left side is hatched too.
    for (let x = -h; x < w; x += 9) {
      g.beginPath();
      g.moveTo(x, h);
      g.lineTo(x + h, 0);
      g.stroke();
    }
    for (const [x, y] of [
      [34, 34],
      [w - 60, 30],
    ])
      cloud(g, x, y, 22, clear('#6c7078', 0.5));
    write(g, '奖', w / 2, h * 0.42, 64, { fill: '#7c828c', edge: '#f8fafc', edgeWidth: 3 });
  });

const open: Draw = (g, w, h) =>
  frame(g, w, h, () => {
    g.fillStyle = fade(g, h, ['#8c2a20', '#5a1218']);
    g.fillRect(0, 0, w, h);
    sunburst(g, w / 2, h / 2, w * 0.6, GOLD_LIGHT, 0.5);
    shine(g, w / 2, h / 2, 62, '#ffd880', 0.7);
  });

const fair: Draw = (g, w, h) => {
  heavens(g, w, h, 110, FAIR);
  g.fillStyle = clear('#1c0810', 0.6);
  g.fillRect(0, 0, w, 190);
  cloudBank(g, w, 180, 300, 34, FAIR);
  shine(g, 84, 122, 92, '#ffe08a', 0.8);
  sunburst(g, 84, 122, 96, GOLD_LIGHT, 0.8);
  motes(g, w, 190, 40);
  dusk(g, w, 560, 700, h, '#1c0810');
  // The paper is painted from the origin, so the origin moves first. With a width of 620 it is 594
  // wide and leaves 13 on either side.
  g.save();
  g.translate(13, 182);
  inkPaper(g, w - 26, 466, { corner: 14, lit: true, rim: GOLD });
  g.restore();
};

const face = (what: Pictogram): Made => [100, 100, hundred(what)];

export default {
  frames: {
    moneyIcon: {
      moneyIcon_106: [44, 44, thing(shell('steel'))],
      moneyIcon_107: [44, 44, thing(shell('purple'))],
      moneyIcon_108: [44, 44, thing(shell('gold'))],
    },
    gua_gua_le: {
      '0': [180, 142, foil],
      '1': [180, 142, open],
      ...Object.fromEntries(FACES.map((what, at) => [`img_${at + 1}`, face(what)])),
      scratch_booth: stall(626, 200, PLUM, Keeper.DA_QIAO, [
        [thing(shell('purple')), 432, 188, 92],
        [thing(shell('steel')), 366, 190, 66],
      ]),
    },
  },
  addresses: [[/activity\/operateBg\/scratchCard$/, () => [620, 846, fair]], ...itemIcons({ 100051: shell('gold') })],
} satisfies Pictures;
