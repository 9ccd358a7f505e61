// What the nation's windows are illustrated with.
import type { Draw, Made } from '../../brush/canvas';
import { write } from '../../brush/shapes';
import type { Pictogram } from '../../pictures/pictograms';
import { halfFigure, personOf } from '../hero/people/views';
import { type Prop, thing, vista } from '../sweep/vista';

export const DAWN = ['#24303c', '#5c6a5c', '#e0c070'];
export const ROYAL = ['#2a1230', '#6c2840', '#e0905a'];

/**
 * The result keeps the painting's size, and both drawings are given it, with the added one on top.
 */
const over = ([w, h, draw]: Made, more: Draw): Made => [
  w,
  h,
  (g) => {
    draw(g, w, h);
    more(g, w, h);
  },
];

export const captioned = (painting: Made, words: string, x: number, y: number, size: number): Made =>
  over(painting, (g) => write(g, words, x, y, size, { edge: '#1e120c' }));

/**
 * The middle sign is last in the list and larger than its neighbours: at a height of 320 it gets
 * about 198, they get 134. It also stands 6 lower, which brings it forward.
 */
export const three = (
  w: number,
  h: number,
  sky: readonly string[],
  [left, middle, right]: readonly Pictogram[],
): Made =>
  vista(w, h, sky, `three ${w} ${h}`, [
    [thing(left), w * 0.26, h - 18, h * 0.42],
    [thing(right), w * 0.74, h - 18, h * 0.42],
    [thing(middle), w / 2, h - 12, h * 0.62],
  ]);

/**
 * The order is that of a prop: what to draw, its x, the line it stands on and its size.
 */
export const person = (id: number, x: number, foot: number, size: number): Prop => [
  halfFigure(personOf(id)),
  x,
  foot,
  size,
];
