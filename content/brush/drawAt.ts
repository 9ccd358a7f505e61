import type { Draw, Pen } from './canvas';

/** Draws with (x, y) as the upper left corner. Unlike `place`, it cuts nothing off at the edges. */
export function drawAt(g: Pen, draw: Draw, x: number, y: number, w: number, h = w): void {
  g.save();
  g.translate(x, y);
  draw(g, w, h);
  g.restore();
}
