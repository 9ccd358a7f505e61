// The signs of skills: a bright motif on a glowing ground, in a square of 100.
import type { Draw, Pen } from '../../../brush/canvas';
import { GOLD_LIGHT } from '../../../brush/colours';
import { disc, fade, glow, goldRim } from '../../../brush/shapes';
import { hundred } from '../../../pictures/goods';
import { type Pictogram, put } from '../../../pictures/pictograms';
import { darker, flat, INK, leaf, lighter, lock, moved, oval, trace } from '../../hero/people/ink';
import type { Element, Reach } from '../../hero/roster';

/**
 * The clip keeps ground, rays and motif within radius 47. The rim is stroked only after restore
 * lifts that clip, since its outer edge lies at 46.5 + 3.5 = 50, the very border of the square,
 * and would otherwise be cut.
 */
export const medallion = (colour: string, motif: Pictogram): Draw =>
  hundred((g) => {
    g.save();
    disc(g, 50, 50, 47);
    g.clip();
    g.fillStyle = glow(g, 50, 46, 56, [lighter(colour, 0.2), darker(colour, 0.25), darker(colour, 0.8)]);
    g.fill();
    // Twelve faint wedges, one for every 30 degrees. Each is 60 long, longer than the disc's
    // radius, so the clip trims their ends to a clean round.
    for (let turn = 0; turn < 360; turn += 30) moved(g, [50, 50], () => flat(g, 'M0 0L60 -6V6z', '#ffffff14'), turn);
    motif(g);
    g.restore();
    // The disc is laid down again because the motif may have replaced the current path. Ink of
    // width 7 goes first and gold of width 4 over it, which leaves 1.5 of ink showing on either
    // side.
    disc(g, 50, 50, 46.5);
    for (const [style, width] of [
      [INK, 7],
      [goldRim(g, 100), 4],
    ] as const) {
      g.strokeStyle = style;
      g.lineWidth = width;
      g.stroke();
    }
  });

/**
 * Joins three variants of a part into one path string, so that they can be traced and filled
 * together. For the arrows, -1, 0 and 1 start the shapes at (55, 11), (80, 20) and (89, 45).
 */
const thrice = (part: (by: number) => string) => [-1, 0, 1].map(part).join('');

const ELEMENTS: Record<Element, readonly [colour: string, outline: string]> = {
  blade: [
    '#c8384c',
    leaf([14, 84, 56, 76, 84, 48, 84, 10], 17) +
      leaf([12, 62, 40, 56, 58, 38, 62, 12], 9) +
      leaf([18, 24, 36, 48, 60, 70, 88, 80], 7),
  ],
  charge: [
    '#d08a24',
    `M88 12L70 54L62 46L20 86L14 80L54 38L46 30z${leaf([12, 58, 20, 50, 30, 40, 40, 32], 6)}${leaf([42, 88, 50, 80, 60, 70, 68, 60], 6)}`,
  ],
  arrows: [
    '#4a9c48',
    thrice(
      (by) =>
        `M${80 + by * 17 - by * by * 8} ${20 + by * 17 + by * by * 8}l-7 22l-5 -6l-30 30l-1 9l-8 4l1 -10l-10 1l4 -8l9 -1l30 -30l-6 -5z`,
    ),
  ],
  fire: [
    '#ee5a1c',
    'M50 88C14 84 14 54 28 38Q30 50 38 52C32 32 44 18 56 8C52 28 70 34 68 50Q76 46 76 36C92 60 82 86 50 88Q68 74 52 56Q50 68 42 66Q34 78 50 88z',
  ],
  thunder: ['#8450e0', 'M52 8H74L58 38H78L34 94L45 54H24z'],
  water: [
    '#2488d8',
    'M10 70C24 64 22 20 56 18C76 18 86 34 80 46Q76 38 70 40Q72 46 66 50Q64 40 56 42C42 52 62 74 90 64C76 92 30 92 10 70z',
  ],
  wind: [
    '#28a898',
    lock([14, 26, 40, 44, 110, 30, 66, 12], 11) +
      leaf([18, 42, 36, 58, 68, 56, 86, 40], 11) +
      leaf([28, 60, 42, 72, 62, 70, 76, 58], 9) +
      leaf([38, 75, 50, 78, 62, 78, 44, 92], 8),
  ],
  light: ['#e0b030', `M50 6L58 38L76 24L63 43L94 50L63 57L76 76L58 62L50 94L42 62L24 76L37 57L6 50L37 43L24 24L42 38z`],
};

/** The places that a skill reaches. The six places are counted from 0, in two rows of three. */
const REACHED: Partial<Record<Reach, readonly number[]>> = {
  one: [4],
  column: [1, 4],
  row: [3, 4, 5],
  all: [0, 1, 2, 3, 4, 5],
};

/**
 * Healing and rallying have marks of their own. Any other reach shows six dots, and one that has
 * no entry in REACHED leaves all six dim.
 */
function reachMark(g: Pen, reach: Reach): void {
  flat(g, 'M32 74Q50 68 68 74L70 100H30z', `${INK}e0`);
  if (reach === 'heal') flat(g, 'M47 74h6v6h6v6h-6v6h-6v-6h-6v-6h6z', '#8cf09c');
  else if (reach === 'rally') flat(g, 'M50 73l11 11h-7v8h-8v-8h-7z', '#ffd45c');
  else {
    // Place 4 lands at x = 41 + 1 * 9 = 50 and y = 87, the middle of the second row, which is the
    // dot lit for 'one'.
    for (let at = 0; at < 6; at++)
      flat(g, oval(41 + (at % 3) * 9, at < 3 ? 78 : 87, 3.3), REACHED[reach]?.includes(at) ? GOLD_LIGHT : '#5c4c50');
  }
}

export function elementSign(element: Element, reach: Reach, turnedOver = false): Draw {
  const [colour, outline] = ELEMENTS[element];
  // The strokes run from wide to narrow and the fill comes last, so the fill hides the inner
  // halves of both. The '55' is an alpha appended to the colour, so lighter must return a colour
  // of six hex digits.
  const motif: Pictogram = (g) => {
    trace(g, outline, `${lighter(colour, 0.4)}55`, 13);
    trace(g, outline, darker(colour, 0.6), 5);
    flat(g, outline, fade(g, 100, ['#ffffff', lighter(colour, 0.85), lighter(colour, 0.35)]));
  };
  return medallion(colour, (g) => {
    // Turning over scales x by -1 about x = 100, so a point at 20 lands at 80. The reach mark is
    // drawn outside this move and so is never mirrored.
    moved(g, [turnedOver ? 100 : 0, 0], () => put(motif, 0, 0.8, 0, -6)(g), 0, turnedOver ? -1 : 1);
    reachMark(g, reach);
  });
}
