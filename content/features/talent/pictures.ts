/*
 * Paints the talent window: a starry background, the icons of the talents, the plates of the three
 * trees, and the pieces of line that join talents. Plates and lines come in pairs, where 1 and 2
 * differ only in colour. Icons are asked for by kind, under the names that `tables/talent.ts`
 * writes into its rows.
 */
import { type Draw, dice, type Made } from '../../brush/canvas';
import { GOLD, TONES, type Tone } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import { disc, fade, hills, lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { currency, heap, horse } from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as p from '../../pictures/pictograms';
import { medallion } from '../science/medallion';
import { thing } from '../sweep/vista';
import type { KindName } from './trees';

const { red, jade, ink } = TONES;
const blue: Tone = { light: '#5c9ac8', base: '#28527c', dark: '#12263e' };
/**
 * The tone tells the tree: red for battle, jade for development, blue for assistance. The record
 * spans all of `KindName`, so a new kind in `trees.ts` does not compile until it has an icon here.
 */
const ICONS: Readonly<Record<KindName, Draw>> = {
  attack: medallion(p.sword, red),
  defence: medallion(p.shield('御'), red),
  troops: medallion(p.helmet, red),
  food: medallion(heap(currency(8)), jade),
  wood: medallion(heap(currency(7)), jade),
  copper: medallion(heap(currency(4)), jade),
  stone: medallion(heap(currency(9)), jade),
  nanban: medallion(p.drum, blue),
  tribute: medallion(p.purse('贡'), blue),
  boss: medallion(p.formation, blue),
  bandit: medallion(p.swords, blue),
  recall: medallion(horse('orange'), blue),
};

const plate = (what: p.Pictogram, tone: Tone): Made => [
  196,
  96,
  (g, w, h) => {
    lacquer(g, w, h, tone);
    drawAt(g, thing(what), 18, 12, 72);
  },
];

/**
 * A piece of line with soft edges. The colours run across its thickness of 10, so an upright line
 * fades along x and a level one along y.
 */
const wire =
  (colours: readonly string[], across: 'x' | 'y'): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, 10, colours, across);
    g.fillRect(0, 0, w, h);
  };
/**
 * The outer colours end in 00 and are fully transparent, which makes the edges soft.
 */
const UNLIT = ['#4a505800', '#6a7078', '#6a7078', '#4a505800'];
const LIT = ['#f0a03000', '#ffd75a', '#fff4c0', '#ffd75a', '#f0a03000'];

const nightSky: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#0c1220', '#1a2840', '#2c3a4c']);
  g.fillRect(0, 0, w, h);
  // The stars share one run of rolls, four for each star: x, y, radius and opacity. One more roll
  // in the loop would move the stars after it.
  const roll = dice('talent stars');
  for (let i = 0; i < 140; i++) {
    // Stars keep to the upper 80% of the sky, with a radius from 0.5 to 1.7.
    disc(g, roll() * w, roll() * h * 0.8, 0.5 + roll() * 1.2);
    g.fillStyle = `rgba(255,240,200,${0.15 + roll() * 0.45})`;
    g.fill();
  }
  // The hills come after the stars and hide those that are too low.
  hills(g, w, h * 0.95, h * 0.22, '#18222e', 'talent far', 7);
  hills(g, w, h, h * 0.14, '#0c1218', 'talent near', 5);
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.strokeRect(1, 1, w - 2, h - 2);
};

export default {
  frames: {
    talent: {
      battle_1: plate(p.swords, red),
      battle_2: plate(p.swords, ink),
      develop_1: plate(p.gate, jade),
      develop_2: plate(p.gate, ink),
      assist_1: plate(p.banner('令'), blue),
      assist_2: plate(p.banner('令'), ink),
      vertical_line_1: [10, 40, wire(UNLIT, 'x')],
      vertical_line_2: [10, 40, wire(LIT, 'x')],
      horizontal_line_1: [40, 10, wire(UNLIT, 'y')],
      horizontal_line_2: [40, 10, wire(LIT, 'y')],
      in_use: [112, 68, mark.seal('使用中')],
    },
  },
  addresses: [
    [/role\/talentBg$/, () => [616, 660, nightSky]],
    [/\/scienceIcon\/talent_([a-z]+)$/, ([, kind]) => [128, 128, ICONS[kind as KindName]]],
  ],
} satisfies Pictures;
