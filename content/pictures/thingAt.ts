import type { Pen } from '../brush/canvas';
import { hundred } from './goods';
import { type Pictogram, put } from './pictograms';

/** Draws a thing about that point, in a square of that size. */
export function thingAt(g: Pen, what: Pictogram, x: number, y: number, size: number, degrees = 0): void {
  g.save();
  g.translate(x - size / 2, y - size / 2);
  hundred(put(what, degrees))(g, size, size);
  g.restore();
}
