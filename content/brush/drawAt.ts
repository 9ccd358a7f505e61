import type { Draw, Pen } from './canvas';

/** Draws into the box whose upper left corner lies there. What reaches beyond the box stays, unlike with `place`. */
export function drawAt(g: Pen, draw: Draw, x: number, y: number, w: number, h = w): void {
  g.save();
  g.translate(x, y);
  draw(g, w, h);
  g.restore();
}
