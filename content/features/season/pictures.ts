import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, hills, inkPaper, lacquer, mirrored, notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import { all, banner, box, ingot, ingots, line, oval, shape, star } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { rays } from '../events/banners';
import { halfFigure, personOf } from '../hero/people/views';

/** From the back to the front: who, the left edge, the top and the width. */
const HEROES = [
  [2002, 0, 40, 280],
  [3010, 330, 40, 280],
  [2010, 134, 4, 340],
] as const;

function hero(g: Pen, [id, x, y, w]: (typeof HEROES)[number]): void {
  g.save();
  g.translate(x, y);
  halfFigure(personOf(id))(g, w, (w * 410) / 380);
  g.restore();
}

/** Rays of light. None is level, since it would look like a horizon. */
function slantedRays(g: Pen, x: number, y: number, reach: number, colour: string): void {
  g.save();
  g.translate(x, y);
  g.rotate(0.09);
  rays(g, 0, 0, reach, colour);
  g.restore();
}

/** The heroes of whom the player chooses one when he opens the chest. The rewards stand on the dark part below. */
const heroes: Draw = (g, w, h) => {
  g.save();
  notched(g, 0, 0, w, h, 14);
  g.clip();
  g.fillStyle = fade(g, h * 0.6, ['#4a0e12', '#a8301c', '#f0a850']);
  g.fillRect(0, 0, w, h);
  slantedRays(g, w / 2, 170, 420, '#ffd88a');
  g.fillStyle = glow(g, w / 2, 160, 170, ['#fffbe0', '#ffe9a0dd', '#ffb04a00']);
  disc(g, w / 2, 160, 170);
  g.fill();
  hills(g, w, 330, 120, '#7a2418', 'season');
  for (const [x, text] of [
    [56, '赛'],
    [w - 56, '季'],
  ] as const)
    thingAt(g, banner(text), x, 84, 118);
  for (const x of [20, w - 120]) cloud(g, x, 200, 44, clear(GOLD_LIGHT, 0.4));
  for (const who of HEROES) hero(g, who);
  g.fillStyle = fade(g, 110, ['#1c0c0a00', '#1c0c0af0', '#1c0c0a'], 'y', 230);
  g.fillRect(0, 230, w, h);
  for (const x of [70, w - 70]) thingAt(g, ingots, x, 288, 76);
  g.restore();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  notched(g, 1, 1, w - 2, h - 2, 14);
  g.stroke();
};

/** The left half of the boughs: where each leaves the trunk, bends and ends. */
const BOUGHS = [
  [296, 250, 190, 250, 96, 196],
  [298, 200, 210, 190, 142, 118],
  [300, 150, 250, 120, 218, 62],
] as const;
/** The leaves on the left half, from the back to the front, and the coins between them: x, y and size. */
const LEAVES = [
  [206, 70, 150],
  [120, 126, 150],
  [206, 168, 120],
  [84, 206, 150],
] as const;
const COINS = [
  [176, 76, 46],
  [232, 92, 40],
  [86, 128, 46],
  [146, 146, 42],
  [214, 178, 42],
  [52, 212, 44],
  [114, 222, 50],
  [170, 250, 38],
] as const;

/** A coin without writing, since the right half shows it mirrored. */
const COPPER = all(
  shape('gold', oval(50, 50, 44)),
  line(oval(50, 50, 35), '#8a5a14'),
  shape('ink', box(36, 36, 28, 28)),
);
const leaves = all(
  shape('jade', 'M8 66q-8-20 12-26q4-20 26-17q22-8 30 12q22 2 18 28q-42 14-86 3z'),
  line('M22 52q10-8 20 0M48 42q10-8 20 0M60 58q8-7 16 0', '#d8ffc8aa', 3),
);

const moneyTree: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 14 });
  fret(g, 30, 16, w - 60, 14, clear(GOLD, 0.25));
  // The button stands between these.
  for (const x of [30, w - 180]) fret(g, x, h - 30, 150, 14, clear(GOLD, 0.25));
  slantedRays(g, w / 2, 170, 330, '#ffc860');
  g.fillStyle = glow(g, w / 2, 170, 290, ['#ffe9a0aa', '#e0902c55', '#e0902c00']);
  disc(g, w / 2, 170, 290);
  g.fill();
  g.lineCap = 'round';
  for (const [colour, more] of [
    ['#20120a', 8],
    ['#b07a34', 0],
  ] as const) {
    g.strokeStyle = colour;
    mirrored(g, w, () => {
      for (const [x, y, bendX, bendY, endX, endY] of BOUGHS) {
        g.lineWidth = 9 + more;
        g.beginPath();
        g.moveTo(x, y);
        g.quadraticCurveTo(bendX, bendY, endX, endY);
        g.stroke();
      }
    });
    g.lineWidth = 26 + more;
    g.beginPath();
    g.moveTo(w / 2 + 8, 340);
    g.bezierCurveTo(w / 2 - 26, 270, w / 2 + 24, 190, w / 2, 70);
    g.stroke();
  }
  mirrored(g, w, () => {
    for (const [x, y, size] of LEAVES) thingAt(g, leaves, x, y, size);
    for (const [x, y, size] of COINS) thingAt(g, COPPER, x, y, size);
  });
  thingAt(g, leaves, w / 2, 76, 170);
  thingAt(g, ingot, w / 2, 58, 96);
  for (const [x, y] of [
    [70, 110],
    [w - 70, 110],
    [170, 44],
    [w - 170, 44],
  ] as const)
    thingAt(g, star, x, y, 24, 12);
  thingAt(g, coffer('red'), w / 2, 334, 118);
  for (const [x, y, size] of [
    [130, 338, 104],
    [w - 130, 338, 104],
    [214, 356, 88],
    [w - 214, 356, 88],
  ] as const)
    thingAt(g, ingots, x, y, size);
  g.translate(w / 2 - 190, 394);
  lacquer(g, 380, 104, TONES.red, 14);
};

export default {
  frames: { season: { season_heroes: [608, 620, heroes], season_moneyTree: [608, 620, moneyTree] } },
} satisfies Pictures;
