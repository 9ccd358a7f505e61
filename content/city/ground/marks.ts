// The ground is one long list of marks, of which a tile draws those that reach into it.
import type { Canvas } from '@napi-rs/canvas';
import { canvas, type Pen } from '../../brush/canvas';
import { flat, type Thing } from '../kit/iso';
import { type Plant, plant } from '../kit/plants';
import { type Point, toScene } from '../layout';

/** How far something reaches to the left, up, to the right and down. */
export type Reach = readonly [number, number, number, number];

export interface Mark {
  /** The mark's left, top, right and bottom in the scene. */
  readonly bounds: Reach;
  /** Things that stand upright are drawn in this order, from far to near. */
  readonly depth: number;
  readonly draw: (g: Pen, scale: number) => void;
}

/** A drawing in the ground's own coordinates that stays within `margin` of these places. */
export function lying(places: readonly Point[], margin: number, draw: Thing): Mark {
  const [xs, ys] = [0, 1].map((axis) => places.map((place) => toScene(place)[axis]));
  const [dx, dy] = [margin * 2, margin];
  const bounds = [Math.min(...xs) - dx, Math.min(...ys) - dy, Math.max(...xs) + dx, Math.max(...ys) + dy] as const;
  return { bounds, depth: 0, draw: flat(draw) };
}

export type Stamp = (place: Point) => Mark;

/** A thing that is drawn once, when a tile first needs it, and copied to wherever it stands. */
export function stamp([left, up, right, down]: Reach, thing: Thing, size = 1): Stamp {
  const copies = new Map<number, Canvas>();
  const copyAt = (scale: number) => {
    const copy = copies.get(scale) ?? canvas((left + right) * size * scale, (up + down) * size * scale);
    if (!copies.has(scale)) {
      const g = copy.getContext('2d');
      g.scale(scale, scale);
      g.translate(Math.round(left * size), Math.round(up * size));
      g.scale(size, size);
      thing(g);
      copies.set(scale, copy);
    }
    return copy;
  };
  return (place) => {
    const [x, y] = toScene(place).map(Math.round);
    const [x0, y0] = [x - Math.round(left * size), y - Math.round(up * size)];
    return {
      bounds: [x0, y0, x + right * size + 1, y + down * size + 1],
      depth: y,
      draw(g, scale) {
        const copy = copyAt(scale);
        g.drawImage(copy, x0, y0, copy.width / scale, copy.height / scale);
      },
    };
  };
}

export const pick = <T>(among: readonly T[], roll: () => number): T => among[Math.floor(roll() * among.length)];

const SIZES = [0.78, 0.9, 1.04, 1.18];
const grown = new Map<string, Stamp>();

/** `age` is from 0 to 3; the older is the taller. */
export function planted(kind: Plant, age: number, place: Point): Mark {
  const key = `${kind} ${age}`;
  if (!grown.has(key)) grown.set(key, stamp([72, 128, 76, 20], plant(kind, age), SIZES[age]));
  return grown.get(key)!(place);
}

/** How far a place is from the nearest point of a way. */
export function distanceTo(way: readonly Point[], [u, v]: Point): number {
  let least = Number.POSITIVE_INFINITY;
  for (let i = 1; i < way.length; i++) {
    const [du, dv] = [way[i][0] - way[i - 1][0], way[i][1] - way[i - 1][1]];
    const [pu, pv] = [u - way[i - 1][0], v - way[i - 1][1]];
    const t = Math.max(0, Math.min(1, (pu * du + pv * dv) / (du * du + dv * dv)));
    least = Math.min(least, (pu - du * t) ** 2 + (pv - dv * t) ** 2);
  }
  return Math.sqrt(least);
}

function lattice(x: number, y: number): number {
  let n = Math.imul(x, 374761393) + Math.imul(y, 668265263);
  n = Math.imul(n ^ (n >>> 13), 1274126177);
  return ((n ^ (n >>> 16)) >>> 0) / 4294967296;
}

/** Between 0 and 1, and changing smoothly over a distance of about 1. */
export function noise(x: number, y: number): number {
  const [i, j] = [Math.floor(x), Math.floor(y)];
  const [s, t] = [(x - i) ** 2 * (3 - 2 * (x - i)), (y - j) ** 2 * (3 - 2 * (y - j))];
  const above = lattice(i, j) * (1 - s) + lattice(i + 1, j) * s;
  return above * (1 - t) + (lattice(i, j + 1) * (1 - s) + lattice(i + 1, j + 1) * s) * t;
}

export const ragged = (x: number, y: number): number =>
  noise(x, y) * 0.56 +
  noise(x * 2.3 + 7, y * 2.3) * 0.27 +
  noise(x * 5.9, y * 5.9 + 3) * 0.12 +
  noise(x * 15, y * 15) * 0.05;
