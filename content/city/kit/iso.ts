// Things are drawn around the point where they stand, lit from the left, and put together from back to front.
import type { Pen } from '../../brush/canvas';
import { polygon } from '../../brush/shapes';
import type { Point } from '../layout';

export type Thing = (g: Pen) => void;

export const LINE = '#2e241ca8';
export const SHADOW = '#27332e';

export const seen = (u: number, v: number, z = 0): Point => [u - v, (u + v) / 2 - z];

export const group =
  (...things: readonly Thing[]): Thing =>
  (g) => {
    for (const thing of things) thing(g);
  };

const through =
  (matrix: readonly [number, number, number, number, number, number], things: readonly Thing[]): Thing =>
  (g) => {
    g.save();
    g.transform(...matrix);
    g.lineJoin = 'round';
    for (const thing of things) thing(g);
    g.restore();
  };

export const up = (z: number, ...things: Thing[]) => through([1, 0, 0, 1, 0, -z], things);
export const at = (u: number, v: number, ...things: Thing[]) => through([1, 0, 0, 1, ...seen(u, v)], things);
export const sized = (scale: number, ...things: Thing[]) => through([scale, 0, 0, scale, 0, 0], things);
export const flipped = (...things: Thing[]) => through([-1, 0, 0, 1, 0, 0], things);
export const each = (places: readonly Point[], thing: Thing) => group(...places.map(([u, v]) => at(u, v, thing)));

/** Lays a drawing on the ground: its x runs along u, and its y along v. */
export const flat = (...things: Thing[]) => through([1, 0.5, -1, 0.5, 0, 0], things);
/** Draws on a wall that faces the lower left (`onLeft`) or the lower right (`onRight`). The wall's foot is at y = 0. */
export const onLeft = (v: number, ...things: Thing[]) => through([1, 0.5, 0, 1, -v, v / 2], things);
export const onRight = (u: number, ...things: Thing[]) => through([1, -0.5, 0, 1, u, u / 2], things);

export function mix(from: string, to: string, part: number): string {
  const channel = (colour: string, i: number) => Number.parseInt(colour.slice(i, i + 2), 16);
  const mixed = [1, 3, 5].map((i) => Math.round(channel(from, i) * (1 - part) + channel(to, i) * part));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** Light is warm and shade is cool. */
export const lit = (colour: string, part = 0.22) => mix(colour, '#fff6dc', part);
export const dim = (colour: string, part = 0.28) => mix(colour, '#1d2230', part);

/** Fills the pen's path and draws its edge in ink. */
export function inked(g: Pen, fill: string | CanvasGradient, edge: string | null = LINE, width = 1): void {
  g.fillStyle = fill;
  g.fill();
  if (!edge) return;
  g.strokeStyle = edge;
  g.lineWidth = width;
  g.stroke();
}

export function shape(g: Pen, points: readonly Point[], fill: string | CanvasGradient, edge: string | null = LINE) {
  polygon(g, ...points);
  inked(g, fill, edge);
}

export function lines(g: Pen, runs: readonly (readonly Point[])[], colour: string | CanvasGradient, width = 1): void {
  g.beginPath();
  for (const run of runs) {
    for (const [i, [x, y]] of run.entries()) {
      if (i) g.lineTo(x, y);
      else g.moveTo(x, y);
    }
  }
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.lineCap = 'round';
  g.lineJoin = 'round';
  g.stroke();
}

/** A run of points from x, y, x, y… */
export const run = (...xy: number[]): Point[] => times(xy.length / 2, (i) => [xy[i * 2], xy[i * 2 + 1]]);

/** A rod with an edge of ink. */
export function rods(g: Pen, runs: readonly (readonly Point[])[], colour: string, width: number): void {
  lines(g, runs, LINE, width + 1.5);
  lines(g, runs, colour, width);
}

export function oval(g: Pen, x: number, y: number, rx: number, ry: number, fill: string, edge: string | null = null) {
  g.beginPath();
  g.ellipse(x, y, rx, ry, 0, 0, Math.PI * 2);
  inked(g, fill, edge);
}

export function patch(g: Pen, x: number, y: number, w: number, h: number, fill: string | CanvasGradient, edge = false) {
  g.beginPath();
  g.rect(x, y, w, h);
  inked(g, fill, edge ? LINE : null);
}

export const times = <T>(count: number, make: (i: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** From one number to the other in equal steps of about this size, both ends included. */
export function spaced(from: number, to: number, gap: number): number[] {
  const count = Math.max(1, Math.round(Math.abs(to - from) / gap));
  return times(count + 1, (i) => from + ((to - from) * i) / count);
}

/** The shadow of a box with the half sides `a` and `b` and the height `h`. */
export const shadow = (a: number, b: number, h: number): Thing =>
  flat((g) => {
    for (const part of [1, 0.8, 0.6]) {
      const [du, dv, rim] = [h * 0.42 * part, -h * 0.1 * part, part * 4];
      const outline = run(
        -a - rim,
        -b,
        -a + du,
        -b + dv,
        a + du,
        -b + dv,
        a + du,
        b + dv,
        a,
        b + rim,
        -a - rim,
        b + rim,
      );
      shape(g, outline, `${SHADOW}16`, null);
    }
  });

export const spot =
  (r: number): Thing =>
  (g) =>
    oval(g, r * 0.3, 0, r, r * 0.42, `${SHADOW}38`);

/** Paints on a side of a box, which reaches from -half to half and from the foot up to -h. */
export type Facing = (g: Pen, half: number, h: number, front: boolean) => void;

/** `a` and `b` are half its sides along u and v. */
export function box(a: number, b: number, h: number, colour: string, facing?: Facing, top = lit(colour)): Thing {
  const side =
    (half: number, front: boolean): Thing =>
    (g) => {
      patch(g, -half, -h, half * 2, h, colour);
      facing?.(g, half, h, front);
      patch(g, -half, -h, half * 2, h, front ? '#00000000' : '#1d223052', true);
    };
  return group(onLeft(b, side(a, true)), onRight(a, side(b, false)), (g) =>
    shape(g, [seen(-a, -b, h), seen(a, -b, h), seen(a, b, h), seen(-a, b, h)], top),
  );
}

/** An upright drum; `r` is half its width in the picture. */
export const round =
  (r: number, h: number, colour: string, top = lit(colour)): Thing =>
  (g) => {
    const light = g.createLinearGradient(-r, 0, r, 0);
    light.addColorStop(0, colour);
    light.addColorStop(0.3, lit(colour, 0.12));
    light.addColorStop(1, dim(colour, 0.4));
    g.beginPath();
    g.ellipse(0, 0, r, r / 2, 0, 0, Math.PI);
    g.lineTo(-r, -h);
    g.lineTo(r, -h);
    g.closePath();
    inked(g, light);
    oval(g, 0, -h, r, r / 2, top, LINE);
  };
