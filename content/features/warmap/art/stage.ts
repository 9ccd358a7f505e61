// How the things of the city's kit are put on a tile.
import { dice, type Made } from '../../../brush/canvas';
import { clear, glow } from '../../../brush/shapes';
import { at, group, patch, sized, type Thing } from '../../../city/kit/iso';
import { type Plant, plant } from '../../../city/kit/plants';

export type Placed = readonly [u: number, v: number, thing: Thing];

/** The lower edge of a picture without an offset lies this far below the middle of its tile. */
const FOOT = 34;

/** A picture in which the thing stands at (x, y). */
export const standing = (w: number, h: number, x: number, y: number, thing: Thing): Made => [
  w,
  h,
  (g) => {
    g.translate(x, y);
    g.lineJoin = 'round';
    thing(g);
  },
];

export const onTile = (w: number, h: number, thing: Thing): Made => standing(w, h, w / 2, h - FOOT, thing);

/** From back to front, in whatever order they are given. */
export const arranged = (...things: readonly Placed[]): Thing =>
  group(...[...things].sort((a, b) => a[0] + a[1] - b[0] - b[1]).map(([u, v, thing]) => at(u, v, thing)));

export const tree = (kind: Plant, size: number, variant = 0): Thing => sized(size, plant(kind, variant));

/** A wash on the ground that has no edge; `r` is half its width. */
export const stain =
  (r: number, colour: string, strength = 0.85): Thing =>
  (g) => {
    g.save();
    g.scale(1, 0.48);
    const stops = [1, 1, 0.9, 0.55, 0].map((part) => clear(colour, part * strength));
    patch(g, -r, -r, 2 * r, 2 * r, glow(g, 0, 0, r, stops));
    g.restore();
  };

/** Places within `r` of the middle that keep their distance from each other. */
export function strewn(seed: string, count: number, r: number): (readonly [u: number, v: number])[] {
  const roll = dice(seed);
  const first = roll() * Math.PI * 2;
  return Array.from({ length: count }, (_, i) => {
    const [turn, far] = [first + i * 2.4 + roll() * 0.5, r * Math.sqrt((i + 0.4) / count)];
    return [Math.cos(turn) * far, Math.sin(turn) * far];
  });
}
