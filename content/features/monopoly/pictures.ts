/*
 * Paints the pictures of the board game: dice, squares, the man, the chests and the large
 * background. Painters receive a canvas and a size, and several are made by functions that first
 * take the values that vary. One die painter serves the single faces, the spinning die and the
 * pair. The export ties small pictures with their sizes to frame names, and the background to an
 * address pattern whose function gives size and painter when called. The background shifts its
 * origin once, and board relies on that shift.
 */
import type { Draw, Made, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES, type Tone } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, goldRim, mirrored, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { chest } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { badge } from '../../pictures/marks';
import { ingots, lantern } from '../../pictures/pictograms';
import { HOUSES, house } from '../../pictures/scenes';
import { figure, personOf } from '../hero/people/views';
import { dusk, gilded, heavens, inBox, motes, shine, sunburst } from '../heroParty/splendour';
import { thing } from '../sweep/vista';
import { die } from './die';

const ZHUGE_LIANG = 2004;
const MARKET: Tone = { light: '#f0a848', base: '#9c3c24', dark: '#3a1018' };
const BOX: Tone = { light: '#ff9a70', base: '#c42a20', dark: '#6a0c14' };
/** Where the ring of squares lies, and the garden within it. */
const BOARD = { x: 14, y: 262, w: 582, h: 418 };
/**
 * Measured from the same origin as BOARD, not from its corner. The ring left around it is 88 wide
 * at the left, 84 at the top and 78 at the right and bottom, which holds squares of 78.
 */
const GARDEN = { x: 102, y: 346, w: 416, h: 256 };

/** The pips of each face, on a grid of three by three. */
const PIPS = ['4', '08', '048', '0268', '02468', '023568'];

/**
 * Cells count row by row from the top left, so the remainder by 3 is the column and the quotient
 * the row. Cell 5 on a die of 120 is column 2, row 1, at x 88.8 and y 60.
 */
function pip(g: Pen, at: number, size: number, isRed: boolean): void {
  disc(g, size * (0.26 + 0.24 * (at % 3)), size * (0.26 + 0.24 * Math.floor(at / 3)), size * (isRed ? 0.13 : 0.08));
  g.fillStyle = isRed ? '#d62a1c' : '#2a1a14';
  g.fill();
}

/**
 * Takes points from 1 to 6, since points - 1 picks the entry of PIPS. One and four get red, larger
 * pips.
 */
const dice =
  (points: number): Draw =>
  (g, w, h) => {
    rounded(g, 7, 10, w - 14, h - 14, w * 0.2);
    g.fillStyle = clear('#000000', 0.45);
    g.fill();
    rounded(g, 6, 5, w - 12, h - 12, w * 0.2);
    g.fillStyle = glow(g, w * 0.4, h * 0.34, w * 0.8, ['#ffffff', '#f6ecd4', '#c8a878']);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    for (const at of PIPS[points - 1]) pip(g, Number(at), w, points === 1 || points === 4);
  };

/** Blurred by its spin. */
const rolling: Draw = (g, w, h) => {
  shine(g, w / 2, h / 2, w / 2, GOLD_LIGHT, 0.6);
  // The faint turns come first, so that the solid die ends on top of them.
  for (const [turn, alpha] of [
    [0.5, 0.35],
    [0.25, 0.6],
    [0, 1],
  ]) {
    g.save();
    g.globalAlpha = alpha;
    g.translate(w / 2, h / 2);
    g.rotate(turn + 0.4);
    g.translate(-w * 0.38, -h * 0.38);
    dice(5)(g, w * 0.76, h * 0.76);
    g.restore();
  }
};

const pair: Draw = (g, w, h) => {
  sunburst(g, w / 2, h / 2, w * 0.48, GOLD_LIGHT, 0.5);
  for (const [points, x, y, turn] of [
    [6, w * 0.34, h * 0.54, -0.22],
    [4, w * 0.66, h * 0.5, 0.26],
  ]) {
    g.save();
    g.translate(x, y);
    g.rotate(turn);
    // Half of 72, so that each die turns about its own middle.
    g.translate(-36, -36);
    dice(points)(g, 72, 72);
    g.restore();
  }
};

const square =
  (light: string, base: string, dark: string): Draw =>
  (g, w, h) => {
    rounded(g, 1, 1, w - 2, h - 2, 10);
    g.fillStyle = dark;
    g.fill();
    rounded(g, 2, 1, w - 4, h - 6, 9);
    g.fillStyle = glow(g, w / 2, h * 0.4, w * 0.7, [light, base, dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 2.5;
    g.stroke();
  };

const man: Draw = (g, w, h) => {
  g.save();
  g.translate(w / 2, h - 9);
  // Flattens the disc of radius 25 to a radius of 8 in height. The restore has to come before the
  // figure, which would be flattened too.
  g.scale(1, 0.32);
  disc(g, 0, 0, 25);
  g.fillStyle = clear('#000000', 0.5);
  g.fill();
  disc(g, 0, -4, 24);
  g.fillStyle = goldRim(g, 24);
  g.fill();
  g.restore();
  const height = h - 8;
  // Keeps a ratio of 420 to 760: a height of 104 gives a width of about 57.
  const width = (height * 420) / 760;
  inBox(g, figure(personOf(ZHUGE_LIANG)), (w - width) / 2, 0, width, height);
};

const bigBox =
  (isOpen: boolean): Draw =>
  (g, w, h) => {
    sunburst(g, w / 2, h * 0.52, w * 0.5, GOLD_LIGHT, 0.7);
    inBox(g, chest(BOX, isOpen), w * 0.08, h * 0.06, w * 0.84, w * 0.84);
  };

/**
 * Added both above and below the 846 of the middle part, so the whole is 1076 high.
 */
const MORE = 115;

/** A street of shops, and before it the board. Tall phones show all of it, others its middle. */
const market: Draw = (g, w, h) => {
  heavens(g, w, h, MORE + 80, MARKET);
  // The countdown stands at the top of what is shown.
  g.fillStyle = fade(g, MORE + 90, [clear('#1a0c0a', 0.8), clear('#1a0c0a', 0.65), clear('#1a0c0a', 0)]);
  g.fillRect(0, 0, w, MORE + 90);
  // Places now count from the top of the middle part, while h is still the whole height.
  g.translate(0, MORE);
  inBox(g, house(HOUSES.tavern), 236, 40, 200, 200);
  inBox(g, thing(lantern('财')), 452, 14, 62, 62);
  inBox(g, thing(ingots), 420, 168, 84, 84);
  motes(g, w, 230, 40);
  dusk(g, w, 130, 262, h, '#1a0c0a');
  gilded(g, '富甲天下', 132, 82, 50);
  board(g);
};

function board(g: Pen): void {
  const { x, y, w, h } = BOARD;
  g.save();
  g.translate(x, y);
  rounded(g, 0, 0, w, h, 16);
  g.fillStyle = fade(g, h, ['#8c4a28', '#5a2416', '#3a140e']);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 4;
  g.stroke();
  g.restore();
  g.save();
  g.translate(GARDEN.x, GARDEN.y);
  rounded(g, 0, 0, GARDEN.w, GARDEN.h, 14);
  g.clip();
  g.fillStyle = glow(g, GARDEN.w / 2, 90, 260, ['#3c8a74', '#1c5450', '#0c2c34']);
  g.fillRect(0, 0, GARDEN.w, GARDEN.h);
  fret(g, 14, 12, GARDEN.w - 28, 10, clear(GOLD, 0.4));
  mirrored(g, GARDEN.w, () => {
    cloud(g, 34, 196, 40, clear(GOLD, 0.28));
    cloud(g, 20, 84, 26, clear(GOLD, 0.2));
  });
  g.restore();
}

const faces: Record<string, Made> = Object.fromEntries(
  PIPS.map((_, at) => [`monoploy_${at + 1}`, [120, 120, dice(at + 1)]]),
);

export default {
  frames: {
    monoploy: {
      ...faces,
      1: [78, 78, square('#f4e0b4', '#c89c5c', '#6a4020')],
      2: [78, 78, square('#e4c8ff', '#8c5cc0', '#3c1c64')],
      3: [78, 78, square('#fff0a0', '#f09c28', '#8c3410')],
      double: [48, 26, badge('双倍', TONES.red)],
      rolling: [120, 120, rolling],
      cup: [220, 112, pair],
      man: [100, 112, man],
      bigBox: [120, 112, bigBox(false)],
      bigBox_open: [120, 112, bigBox(true)],
    },
  },
  addresses: [[/activity\/operateBg\/monopoly$/, () => [620, 846 + 2 * MORE, market]], ...itemIcons({ 110560: die })],
} satisfies Pictures;
