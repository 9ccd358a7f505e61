// The manner that all people are painted in: an ink outline, light from the upper left, one shadow tone.
import { Path2D } from '@napi-rs/canvas';
import type { Pen } from '../../../brush/canvas';

export type Point = readonly [x: number, y: number];
/** A cubic curve: start, two handles, end. */
export type Curve = readonly [number, number, number, number, number, number, number, number];

export const INK = '#21141a';
export const IVORY = '#f7f1e2';
export const RUBY = '#e0342e';
export const LEATHER = '#4a3129';

export function mix(from: string, to: string, share: number): string {
  const channel = (at: number) => {
    const [a, b] = [from, to].map((colour) => Number.parseInt(colour.slice(at, at + 2), 16)) as [number, number];
    return Math.round(a + (b - a) * share)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(1)}${channel(3)}${channel(5)}`;
}

/** Shadows lean to violet and lights to cream, since black and white would turn the colours muddy. */
export const darker = (colour: string, share = 0.34) => mix(colour, '#231338', share);
export const lighter = (colour: string, share = 0.25) => mix(colour, '#fff8e6', share);
export const skinShade = (skin: string) => mix(skin, '#8f3a36', 0.3);

interface Finish {
  /** How far the shadow reaches in from the lower right. */
  readonly depth?: number;
  readonly shade?: string;
  readonly gloss?: number;
  readonly edge?: number;
  /** Drawn on the surface, and cut off at its outline. */
  readonly inside?: () => void;
}

export function paint(g: Pen, outline: string, colour: string, finish: Finish = {}): void {
  const { depth = 5, shade = darker(colour), gloss = 0.14, edge = 2, inside } = finish;
  const path = new Path2D(outline);
  const [left, top, right, bottom] = path.computeTightBounds();
  const light = g.createLinearGradient(left, top, left + (right - left) * 0.45, bottom);
  light.addColorStop(0, lighter(colour, gloss));
  light.addColorStop(0.5, colour);
  light.addColorStop(1, mix(colour, shade, 0.45));
  g.save();
  g.clip(path);
  g.fillStyle = shade;
  g.fill(path);
  g.translate(-depth, -depth * 0.5);
  g.fillStyle = light;
  g.fill(path);
  g.translate(depth, depth * 0.5);
  inside?.();
  g.restore();
  if (!edge) return;
  g.strokeStyle = INK;
  g.lineWidth = edge;
  g.stroke(path);
}

export const metal = (g: Pen, outline: string, colour: string, finish: Finish = {}) =>
  paint(g, outline, colour, { depth: 3, gloss: 0.75, shade: mix(colour, '#3a1c1c', 0.45), edge: 1.7, ...finish });

export function flat(g: Pen, outline: string, colour: string | CanvasGradient, edge = 0): void {
  const path = new Path2D(outline);
  g.fillStyle = colour;
  g.fill(path);
  if (edge) trace(g, outline, INK, edge);
}

export function trace(g: Pen, outline: string, colour = INK, width = 1.5): void {
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.stroke(new Path2D(outline));
}

/** A hem, a cord or a shaft: a line with ink on both sides. */
export function cord(g: Pen, outline: string, colour: string, width: number): void {
  trace(g, outline, INK, width + 3);
  trace(g, outline, colour, width);
  if (width > 4) moved(g, [-width * 0.15, -width * 0.15], () => trace(g, outline, lighter(colour, 0.35), width * 0.3));
}

export const oval = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

export function gem(g: Pen, x: number, y: number, r: number, colour = RUBY): void {
  flat(g, oval(x, y, r), colour, 1.2);
  flat(g, oval(x - r * 0.3, y - r * 0.35, r * 0.32), '#ffffffcc');
}

export function moved(g: Pen, [x, y]: Point, draw: () => void, degrees = 0, sx = 1, sy = Math.abs(sx)): void {
  g.save();
  g.translate(x, y);
  g.rotate((degrees * Math.PI) / 180);
  g.scale(sx, sy);
  draw();
  g.restore();
}

/** Draws on both sides of an axis. `far` narrows the left side, which lies farther away on a turned head. */
export function paired(g: Pen, axis: number, draw: () => void, far = 1): void {
  moved(g, [axis, 0], draw, 0, -far, 1);
  moved(g, [axis, 0], draw);
}

export function along([ax, ay, bx, by, cx, cy, dx, dy]: Curve, t: number): Point {
  const u = 1 - t;
  const at = (a: number, b: number, c: number, d: number) => u ** 3 * a + 3 * u * t * (u * b + t * c) + t ** 3 * d;
  return [at(ax, bx, cx, dx), at(ay, by, cy, dy)];
}

function swept(curve: Curve, widthAt: (t: number) => number): string {
  const STEPS = 22;
  const [left, right]: [string[], string[]] = [[], []];
  for (let i = 0; i <= STEPS; i++) {
    const t = i / STEPS;
    const [x, y] = along(curve, t);
    const [nx, ny] = along(curve, t + 0.01);
    const half = widthAt(t) / 2 / (Math.hypot(nx - x, ny - y) || 1);
    const [ox, oy] = [(ny - y) * half, (x - nx) * half];
    left.push(`${(x + ox).toFixed(1)} ${(y + oy).toFixed(1)}`);
    right.unshift(`${(x - ox).toFixed(1)} ${(y - oy).toFixed(1)}`);
  }
  return `M${[...left, ...right].join('L')}z`;
}

/** Pointed at both ends: feathers, folds, brush lines. */
export const leaf = (curve: Curve, width: number) => swept(curve, (t) => width * Math.sin(Math.PI * t) ** 0.75 || 0);
/** Full at the root and pointed at the end: hair, horns, tassels. */
export const lock = (curve: Curve, width: number) =>
  swept(curve, (t) => width * (1 - t ** 2.2) * Math.min(1, 0.6 + t * 2));
/** Silk that turns over as it flies. */
export const ribbon = (curve: Curve, width: number) =>
  swept(curve, (t) => width * (0.3 + 0.7 * Math.abs(Math.sin(t * 5.6 + 0.5))));

export function folds(g: Pen, colour: string, width: number, ...curves: Curve[]): void {
  flat(g, curves.map((curve) => leaf(curve, width)).join(''), colour);
}

/** Hair or horsehair with its sheen. */
export function strands(g: Pen, colour: string, width: number, ...curves: Curve[]): void {
  for (const curve of curves) trace(g, lock(curve, width), INK, 3);
  for (const curve of curves) {
    flat(g, lock(curve, width), darker(colour, 0.25));
    moved(g, [-width * 0.1, -width * 0.06], () => flat(g, lock(curve, width * 0.68), colour));
    moved(g, [-width * 0.14, 0], () => flat(g, leaf(curve, width * 0.12), sheen(colour)));
  }
}

export const sheen = (hair: string) => mix(hair, '#d8dcff', 0.24);

/** Rows of armour scales, for the inside of a surface. */
export function scales(g: Pen, colour: string, [x, y]: Point, [w, h]: Point, size = 12): void {
  let rows = '';
  for (let row = 0; row * size * 0.8 < h; row++) {
    rows += `M${x - (row % 2) * (size / 2)} ${y + row * size * 0.8}`;
    rows += `q${size / 2} ${size * 1.3} ${size} 0`.repeat(Math.ceil(w / size) + 1);
  }
  moved(g, [0, -1.6], () => trace(g, rows, `${lighter(colour, 0.7)}90`, 1.2));
  trace(g, rows, darker(colour, 0.62), 1.3);
}

export function blossom(g: Pen, at: Point, size: number, colour: string): void {
  const petal = 'M0 0C-9 -5 -7 -14 0 -12C7 -14 9 -5 0 0z';
  for (let i = 0; i < 5; i++) {
    moved(
      g,
      at,
      () => {
        flat(g, petal, lighter(colour, 0.3), 1);
        flat(g, 'M0 0L-3 -6L0 -8L3 -6z', darker(colour, 0.15));
      },
      i * 72 + 12,
      size / 12,
    );
  }
  flat(g, oval(...at, size * 0.2), '#ffe27a');
}
