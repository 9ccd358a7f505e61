/*
 * Paints the festival of the two lovers: an evening scene for the activity's page, and the cells,
 * hearts and spool that lie on it. evening() works from back to front, through sky, moon, couple,
 * clouds, cloth and birds, and each layer hides the loose ends of the one before. The constants at
 * the top hold the places that several layers must agree on. The hearts serve both as money icons
 * and as items, so a change to heartOf() shows in both.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, type Tone } from '../../brush/colours';
import {
  clear,
  disc,
  fade,
  fret,
  glow,
  goldRim,
  inkPaper,
  mirrored,
  notched,
  polygon,
  rounded,
} from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { all, box, flower, heart, line, lotus, put, rod, shape, sign, star } from '../../pictures/pictograms';
import { halfFigure, personOf } from '../hero/people/views';
import { cloudBank, dusk, eaves, gilded, heavens, inBox, motes, shine } from '../heroParty/splendour';
import { Keeper, PLUM, stall } from '../recharge/stall';
import { thing } from '../sweep/vista';

const EVENING: Tone = { light: '#7a5cc0', base: '#3a2a7c', dark: '#140e3c' };
const CLOUDS: Tone = { light: '#a888d8', base: '#5a3c94', dark: '#1e1248' };
const COUPLE = { he: 3010, she: 3011 };
/**
 * The moon's x is half the scene's width of 620, and the couple is placed by it too.
 */
const MOON = { x: 310, y: 96, r: 92 };
/**
 * The height at which the bridge meets the sides. The clouds start from it as well, 20 lower.
 */
const BRIDGE = 176;
/** The cloth in its frame, below the board. */
const CLOTH = { x: 50, y: 168, w: 520, h: 458 };

/**
 * The threads lie from 27 to 72, 9 apart, which keeps them between the two wooden rims that end at
 * 22 and begin at 78.
 */
const spool = all(
  shape('wood', box(26, 8, 48, 14)),
  shape('wood', box(26, 78, 48, 14)),
  ...(['red', 'orange', 'gold', 'jade', 'blue', 'purple'] as const).map((paint, at) =>
    rod(paint, `M32 ${27 + at * 9}q18 6 36 0`, 6),
  ),
  rod('steel', 'M94 10L70 74', 3),
  line('M68 30Q98 30 92 16', '#ff6a8a', 3),
);

const heartOf = (paint: Parameters<typeof shape>[0]) =>
  all(shape(paint, 'M50 90C-20 44 20 -10 50 28C80 -10 120 44 50 90z'), put(star, 0, 0.3, 0, -2));

/** A bird that spreads its wings. */
function magpie(g: Pen, x: number, y: number, size: number, lean: number): void {
  g.save();
  g.translate(x, y);
  g.rotate(lean);
  // The bird is drawn for a size of 20. A size of 25 enlarges it by 1.25, outline included.
  g.scale(size / 20, size / 20);
  g.beginPath();
  g.moveTo(-22, -12);
  g.quadraticCurveTo(-8, -12, 0, -3);
  g.quadraticCurveTo(8, -12, 22, -12);
  g.quadraticCurveTo(12, 2, 4, 5);
  g.lineTo(0, 22);
  g.lineTo(-4, 5);
  g.quadraticCurveTo(-12, 2, -22, -12);
  // Starts at the wing tips, at -12, and ends 34 lower at the tip of the tail.
  g.fillStyle = fade(g, 34, ['#3c3478', '#0e0a26'], 'y', -12);
  g.fill();
  g.strokeStyle = '#0a061c';
  g.lineWidth = 1.5;
  g.stroke();
  for (const side of [-1, 1]) {
    polygon(g, [side * 4, -4], [side * 15, -8], [side * 7, 1]);
    g.fillStyle = '#f6f2ff';
    g.fill();
  }
  disc(g, 0, -5, 3.4);
  g.fillStyle = '#1c1640';
  g.fill();
  g.restore();
}

/** The magpies make a bridge for the two who may meet on this evening alone. */
function bridge(g: Pen, w: number): void {
  const roll = dice('magpies');
  // An arch: 176 at both sides and 22 higher, at 154, in the middle.
  const height = (x: number) => BRIDGE - 22 * Math.sin((x / w) * Math.PI);
  // A bird of size 25 spans 55, more than the step of 48, so neighbours overlap and the bridge has
  // no holes. The dice vary height and tilt a little, to break up the row.
  for (let x = 22; x < w; x += 48) magpie(g, x, height(x) + 2 + roll() * 4, 25, (roll() - 0.5) * 0.3);
  for (const [x, y, size] of [
    [130, 70, 12],
    [162, 44, 9],
    [470, 62, 12],
    [446, 36, 8],
  ])
    magpie(g, x, y, size, roll() - 0.5);
}

function cloth(g: Pen): void {
  const { x, y, w, h } = CLOTH;
  g.save();
  g.translate(x, y);
  inkPaper(g, w, h, { corner: 18, lit: true, rim: GOLD });
  notched(g, 9, 9, w - 18, h - 18, 16);
  g.fillStyle = glow(g, w / 2, h / 2, w * 0.7, ['#6a2c5c', '#3c1c4c', '#1e1034']);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.6);
  g.lineWidth = 2;
  g.stroke();
  g.restore();
}

const evening: Draw = (g, w, h) => {
  heavens(g, w, h, MOON.y, EVENING, '#ffe8f4');
  shine(g, MOON.x, MOON.y, MOON.r * 1.9, '#fff0d0', 0.8);
  disc(g, MOON.x, MOON.y, MOON.r);
  g.fillStyle = glow(g, MOON.x - 20, MOON.y - 20, MOON.r * 1.3, ['#fffdf0', '#ffeec0', '#f4c890']);
  g.fill();
  eaves(g, w, '#120a28');
  inBox(g, halfFigure(personOf(COUPLE.he)), MOON.x - 134, 34, 148, 150);
  g.save();
  // Mirrors about the moon's centre, so she can use his x and still face him. His box covers 176
  // to 324 and hers 296 to 444, so they meet in front of the moon.
  g.translate(2 * MOON.x, 0);
  g.scale(-1, 1);
  inBox(g, halfFigure(personOf(COUPLE.she)), MOON.x - 134, 40, 148, 144);
  g.restore();
  cloudBank(g, w, BRIDGE + 20, h, 46, CLOUDS);
  motes(g, w, 620, 90, '#ffe4f8');
  cloth(g);
  // Comes after the cloth, whose upper edge at 168 runs through the arch; the other way round the
  // cloth would cover birds.
  bridge(g, w);
  mirrored(g, w, () => {
    inBox(g, thing(lotus), 2, 566, 74, 74);
    inBox(g, thing(flower), 22, 532, 38, 38);
  });
  dusk(g, w, 600, 680, h, '#120a28');
};

/** The background of a cell: one for what the player has chosen, one for all others. */
const cell =
  (colours: readonly string[], rim: string | null): Draw =>
  (g, w, h) => {
    rounded(g, 1, 1, w - 2, h - 2, 10);
    g.fillStyle = fade(g, h, colours);
    g.fill();
    // No rim colour means the chosen cell, which gets a thicker gold rim and a fret along its
    // foot. The others get a thin line of the given colour.
    g.strokeStyle = rim ?? goldRim(g, h);
    g.lineWidth = rim ? 1.5 : 3;
    g.stroke();
    if (!rim) fret(g, 8, h - 12, w - 16, 6, clear(GOLD_LIGHT, 0.35));
  };

const add: Draw = (g, w, h) => {
  shine(g, w / 2, h / 2, 36, '#ffd8ec', 0.6);
  inBox(g, thing(all(heart, sign('+', 50, 44, 62))), w / 2 - 30, h / 2 - 30, 60, 60);
};

const light: Draw = (g, w, h) => {
  for (const [margin, alpha] of [
    [2, 0.25],
    [5, 0.5],
    [8, 1],
  ] as const) {
    // The corner shrinks as the margin grows, 12, 9 and 6, so the three outlines stay parallel.
    // Strokes of 4 at steps of 3 overlap and form a glow that is strongest inside.
    rounded(g, margin, margin, w - 2 * margin, h - 2 * margin, 14 - margin);
    g.strokeStyle = clear('#fff0a8', alpha);
    g.lineWidth = 4;
    g.stroke();
  }
  g.fillStyle = clear('#ffe88a', 0.22);
  // Fills the path left by the last turn of the loop, which is the innermost outline.
  g.fill();
};

const sealOfChoice: Draw = (g, w, h) => {
  rounded(g, 1, 1, w - 2, h - 2, 7);
  g.fillStyle = fade(g, h, ['#f0608a', '#b4204c']);
  g.fill();
  gilded(g, '自选', w / 2, h / 2, 19);
};

export default {
  frames: {
    moneyIcon: {
      moneyIcon_109: [44, 44, thing(heartOf('pink'))],
      moneyIcon_110: [44, 44, thing(heartOf('orange'))],
      moneyIcon_111: [44, 44, thing(heartOf('purple'))],
    },
    romantic_qixi: {
      assign_bg: [94, 84, cell(['#b4406c', '#6a1c4c'], null)],
      ordinary_bg: [94, 84, cell(['#4a3a84', '#241a50'], clear('#b8a0f0', 0.6))],
      qixi_add: [94, 84, add],
      qixi_light: [110, 100, light],
      qixi_sign: [52, 28, sealOfChoice],
      qixi_booth: stall(626, 200, PLUM, Keeper.ZHEN_JI, [
        [thing(heartOf('purple')), 432, 188, 92],
        [thing(heartOf('pink')), 366, 190, 64],
      ]),
    },
  },
  addresses: [
    [/activity\/operateBg\/qixi$/, () => [620, 846, evening]],
    ...itemIcons({ 110547: spool, 100054: heartOf('pink'), 100055: heartOf('orange'), 100056: heartOf('purple') }),
  ],
} satisfies Pictures;
