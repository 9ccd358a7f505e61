/*
 * Paints the divination page: a night observatory with a chart, the slot, ticket and shelf laid on
 * it, and the picture shown with the award. The large scenes are built from back to front, so the
 * order of the calls decides what covers what. They share one night tone and use helpers for sky,
 * clouds, sparks and dusk. Frames are found by name, and the backgrounds and item icons through
 * address entries.
 */
import { type Draw, dice } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, type Tone } from '../../brush/colours';
import { clear, disc, fade, fret, goldRim, hills, mirrored, notched, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { charm, turtle } from '../../pictures/items/things';
import { figure, personOf } from '../hero/people/views';
import { cloudBank, dusk, gilded, heavens, inBox, motes, shine, spark, sunburst, wheel } from '../heroParty/splendour';

const NIGHT: Tone = { light: '#5c5cb8', base: '#28287a', dark: '#0e0c34' };
const SAGE = 2004;
const STARS = 70;
/** The middle of the chart, on which the page writes the time and the number. */
const CHART = { x: 392, y: 168, r: 158 };

/** The seven stars of the dipper, in parts of their box. */
const DIPPER = [
  [0, 0.1],
  [0.2, 0],
  [0.38, 0.2],
  [0.55, 0.36],
  [0.6, 0.72],
  [0.9, 0.86],
  [1, 0.5],
] as const;

const observatory: Draw = (g, w, h) => {
  const roll = dice('observatory');
  const { x, y, r } = CHART;
  heavens(g, w, h, y, NIGHT, '#c8c4ff');
  // Cubing the roll makes large stars rare: a roll of 0.5 gives 1 + 0.125 * 6 = 1.75, and only
  // rolls close to 1 come near 7.
  for (let star = 0; star < STARS; star++) spark(g, roll() * w, roll() * 300, 1 + roll() ** 3 * 6, '#e8e4ff');
  // The shares are stretched over a box of 200 by 76 whose corner is at 24, 20, so the last star,
  // at 1 and 0.5, lands on 224, 58.
  const dipper = DIPPER.map(([across, down]) => [24 + across * 200, 20 + down * 76] as const);
  g.beginPath();
  // On an empty path the first lineTo only sets the starting point, so no moveTo is needed.
  for (const [sx, sy] of dipper) g.lineTo(sx, sy);
  g.strokeStyle = clear('#c8c4ff', 0.5);
  g.lineWidth = 1.5;
  g.stroke();
  for (const [sx, sy] of dipper) spark(g, sx, sy, 11, '#fff6cf');
  shine(g, x, y, r * 1.25, '#ffd880', 0.5);
  sunburst(g, x, y, r * 1.2, GOLD_LIGHT, 0.35);
  // The dark disc goes over the sunburst, so the full strength of the rays shows only between r
  // and 1.2 r.
  disc(g, x, y, r);
  g.fillStyle = clear('#0c0a24', 0.72);
  g.fill();
  wheel(g, x, y, r, GOLD_LIGHT);
  // This inner disc is painted after the wheel and hides most of its middle, which leaves a calm
  // ground for the page's writing.
  disc(g, x, y, r * 0.6);
  g.fillStyle = clear('#1c1858', 0.85);
  g.fill();
  hills(g, w, 320, 60, '#14123c', 'terrace far');
  cloudBank(g, w, 296, 420, 26, NIGHT);
  inBox(g, figure(personOf(SAGE)), 6, 36, 222, 288);
  motes(g, w, 330, 40);
  // The dusk comes after the figure and the clouds, so it darkens their lower parts too. The fret
  // follows it and keeps its own colour.
  dusk(g, w, 280, 380, h, '#0a0824');
  mirrored(g, w, () => fret(g, 24, 322, 150, 12, clear(GOLD, 0.5)));
};

/** A box with an inner line; what it holds lies over it. */
const boxed =
  (colours: readonly string[], corner: number): Draw =>
  (g, w, h) => {
    // An inset of 2 leaves room for the outer half of the 2.5 wide rim, which would otherwise be
    // cut off at the edge.
    rounded(g, 2, 2, w - 4, h - 4, corner);
    g.fillStyle = fade(g, h, colours);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 2.5;
    g.stroke();
  };

const slot: Draw = (g, w, h) => {
  notched(g, 3, 3, w - 6, h - 6, 12);
  g.fillStyle = clear('#0c0a24', 0.7);
  g.fill();
  g.strokeStyle = clear('#a8a0e0', 0.8);
  g.lineWidth = 2;
  g.setLineDash([8, 6]);
  g.stroke();
};

const ticket: Draw = (g, w, h) => {
  notched(g, 3, 3, w - 6, h - 6, 12);
  g.fillStyle = fade(g, h, ['#fff6d8', '#f0d08a', '#d8a050']);
  g.fill();
  g.strokeStyle = INK;
  g.lineWidth = 3;
  g.stroke();
  // The red line runs 7 further in than the dark one and has smaller notches, 9 instead of 12, to
  // follow it.
  notched(g, 10, 10, w - 20, h - 20, 9);
  g.strokeStyle = '#a8341c';
  g.lineWidth = 2;
  g.stroke();
  // Each wheel has its middle 16 from an end and a radius of 40, so part of it falls outside the
  // ticket and only the rest shows.
  mirrored(g, w, () => wheel(g, 16, h / 2, 40, clear('#a8341c', 0.28)));
};

const omen: Draw = (g, w, h) => {
  heavens(g, w, h, 200, NIGHT, '#c8c4ff');
  wheel(g, w / 2, 230, 250, clear(GOLD_LIGHT, 0.35));
  shine(g, w / 2, 200, 200, '#ffd880', 0.4);
  motes(g, w, h, 50);
  dusk(g, w, 230, 310, h, '#0a0824');
  // The picture can't have transparent corners, so its rim is straight.
  g.strokeStyle = goldRim(g, h);
  for (const [margin, width] of [
    [3, 6],
    [14, 1.5],
  ]) {
    // A stroke lies half on each side of its path: the wide line at margin 3 covers 0 to 6, and
    // the thin one at 14 covers 13.25 to 14.75.
    g.lineWidth = width;
    g.strokeRect(margin, margin, w - 2 * margin, h - 2 * margin);
  }
  gilded(g, '卦象已成', w / 2, 74, 52);
};

export default {
  frames: {
    divination: {
      slot: [180, 96, slot],
      ticket: [180, 96, ticket],
      gift_shelf: [600, 144, boxed([clear('#1c1858', 0.85), clear('#0a0824', 0.9)], 14)],
    },
  },
  addresses: [
    [/activity\/divineBg$/, () => [620, 848, observatory]],
    [/activity\/divineAwardBg$/, () => [570, 471, omen]],
    ...itemIcons({ 110530: turtle, 110531: charm('命') }),
  ],
} satisfies Pictures;
