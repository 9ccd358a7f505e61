// What the effects of a battle are put together from. Everything is drawn about the pen's origin.
import type { Pen } from '../../../brush/canvas';
import { clear, disc, fade, glow, line, polygon } from '../../../brush/shapes';

/**
 * Draws one moment, from 0 to 1, of something that happens at the origin. `roll` gives the same random numbers in each
 * frame.
 */
export type Painter = (g: Pen, p: number, roll: () => number) => void;

/** From its hottest to its coolest colour. */
export type Hues = readonly [core: string, body: string, edge: string];

export const TURN = Math.PI * 2;
export const out = (p: number): number => 1 - (1 - p) ** 3;
/** The strength of an effect that is full for most of the time and fades out at the end. */
export const waning = (p: number): number => Math.min(1, (1 - p) * 2.5);
export const swell = (p: number): number => Math.sin(Math.PI * p ** 0.7);

/** Draws only between two moments, and is told how far it is between them. */
export function during(g: Pen, p: number, from: number, to: number, draw: (q: number) => void): void {
  if (p < from || p >= to) return;
  g.save();
  draw((p - from) / (to - from));
  g.restore();
}

export function at(g: Pen, x: number, y: number, draw: () => void, turn = 0, scale = 1): void {
  g.save();
  g.translate(x, y);
  g.rotate(turn);
  g.scale(scale, scale);
  draw();
  g.restore();
}

export function halo(g: Pen, r: number, colour: string, alpha: number, flat = 1): void {
  g.save();
  g.scale(1, flat);
  disc(g, 0, 0, r);
  g.fillStyle = glow(g, 0, 0, r, [clear(colour, alpha), clear(colour, alpha * 0.55), clear(colour, 0)]);
  g.fill();
  g.restore();
}

/** A ring that runs over the ground. */
export function shockwave(g: Pen, p: number, r: number, [core, body]: Hues): void {
  g.beginPath();
  g.ellipse(0, 0, r * (0.2 + 0.8 * out(p)), r * 0.5 * (0.2 + 0.8 * out(p)), 0, 0, TURN);
  for (const [colour, width] of [
    [body, 12],
    [core, 4],
  ] as const) {
    g.strokeStyle = clear(colour, waning(p) * 0.85);
    g.lineWidth = width * (1 - p) + 0.5;
    g.stroke();
  }
}

export function star(g: Pen, r: number, colour: string, points = 4, waist = 0.22): void {
  const corners = Array.from({ length: points * 2 }, (_, i) => {
    const reach = i % 2 ? r * waist : r;
    return [Math.sin((i * Math.PI) / points) * reach, -Math.cos((i * Math.PI) / points) * reach] as const;
  });
  polygon(g, ...corners);
  g.fillStyle = colour;
  g.fill();
}

/** Where something has struck: a flash, and sparks that fly from it. */
export function impact(g: Pen, p: number, r: number, [core, body, edge]: Hues): void {
  g.save();
  g.globalAlpha *= waning(p);
  halo(g, r * 0.9, body, 0.7 * (1 - p));
  star(g, r * 0.75 * (1 - p), body, 7, 0.4);
  star(g, r * 0.55 * (1 - p), core, 7, 0.35);
  g.lineCap = 'round';
  for (let i = 0; i < 9; i++) {
    const [across, down] = [Math.cos(i * 2.4), Math.sin(i * 2.4)];
    const far = r * (0.45 + 0.55 * out(p)) * (0.7 + (i % 3) * 0.15);
    const near = far - r * 0.3 * (1 - p);
    line(g, i % 2 ? core : edge, 3, [across * near, down * near], [across * far, down * far]);
  }
  g.restore();
}

/** A tongue of fire that stands on the origin. */
export function flame(g: Pen, width: number, height: number, lean: number, hues: Hues): void {
  [...hues].reverse().forEach((colour, layer) => {
    const [w, h] = [width * (1 - layer * 0.27), height * (1 - layer * 0.26)];
    g.beginPath();
    g.moveTo(0, w * 0.3);
    g.bezierCurveTo(-w * 0.9, w * 0.2, -w * 0.6, -h * 0.3, -w * 0.42 - lean * 0.2, -h * 0.58);
    g.quadraticCurveTo(-w * 0.3, -h * 0.42, -w * 0.15, -h * 0.44);
    g.quadraticCurveTo(-w * 0.25 - lean * 0.4, -h * 0.75, lean, -h);
    g.quadraticCurveTo(lean * 0.2 + w * 0.1, -h * 0.7, w * 0.3, -h * 0.4);
    g.quadraticCurveTo(w * 0.42, -h * 0.42, w * 0.5 + lean * 0.2, -h * 0.55);
    g.bezierCurveTo(w * 0.65, -h * 0.25, w * 0.85, w * 0.2, 0, w * 0.3);
    g.fillStyle = colour;
    g.fill();
  });
}

/** An arrow that flies to the right, with its point at the origin. */
export function arrow(g: Pen, length: number, trail = 0): void {
  if (trail) {
    polygon(g, [0, 0], [-length * 0.4, -4], [-length - trail, 0], [-length * 0.4, 4]);
    g.fillStyle = fade(g, length + trail, ['#ffe9a000', '#fff3c8dd'], 'x', -length - trail);
    g.fill();
  }
  line(g, '#2a1a0e', 4, [-length, 0], [-6, 0]);
  line(g, '#c89454', 2, [-length, 0], [-6, 0]);
  g.strokeStyle = '#2a1a0e';
  g.lineWidth = 1;
  polygon(g, [2, 0], [-11, -4.5], [-8, 0], [-11, 4.5]);
  g.fillStyle = '#eef4f8';
  g.fill();
  g.stroke();
  polygon(
    g,
    [13 - length, 0],
    [5 - length, -5.5],
    [-4 - length, -5.5],
    [-length, 0],
    [-4 - length, 5.5],
    [5 - length, 5.5],
  );
  g.fillStyle = '#e8402c';
  g.fill();
  g.stroke();
}

/** A lance of light with a red tassel; its point is at the origin, and it flies to the right. */
export function lance(g: Pen, length: number, [core, body, edge]: Hues): void {
  for (const [colour, half] of [
    [edge, 26],
    [body, 16],
  ] as const) {
    polygon(
      g,
      [12, 0],
      [-length * 0.45, -half],
      [-length * 0.36, -half * 0.4],
      [-length, 0],
      [-length * 0.36, half * 0.4],
      [-length * 0.45, half],
    );
    g.fillStyle = fade(g, length, [clear(colour, 0), clear(colour, 0.7), colour], 'x', -length);
    g.fill();
  }
  line(g, '#5a2410', 5, [-length * 0.9, 0], [-30, 0]);
  polygon(g, [-34, 0], [-62, -11], [-54, 0], [-62, 11]);
  g.fillStyle = '#d8281c';
  g.fill();
  polygon(g, [4, 0], [-26, -8], [-38, 0], [-26, 8]);
  g.fillStyle = core;
  g.fill();
  g.strokeStyle = '#5a2410';
  g.lineWidth = 1.5;
  g.stroke();
}

/** The trace of a blade: it bulges to the right, and its belly passes through the origin. */
export function crescent(g: Pen, half: number, thick: number, [core, body, edge]: Hues): void {
  const bow = half * 0.45;
  for (const [colour, share] of [
    [clear(edge, 0.55), 1.7],
    [body, 1],
    [core, 0.5],
  ] as const) {
    g.beginPath();
    g.moveTo(-bow, -half);
    g.quadraticCurveTo(bow + share * 4, 0, -bow, half);
    g.quadraticCurveTo(bow - thick * 2 * share, 0, -bow, -half);
    g.fillStyle = colour;
    g.fill();
  }
}

/** Lightning from the origin to the right. */
export function bolt(g: Pen, length: number, width: number, roll: () => number, [core, body, edge]: Hues): void {
  const joints = Array.from({ length: 9 }, (_, i) => {
    const stray = i % 8 ? (i % 2 ? 1 : -1) * (6 + roll() * 18) : 0;
    return [(length * i) / 8, stray] as const;
  });
  const forks = [2, 3, 5].map((i) => {
    const [x, y] = joints[i];
    const side = Math.sign(y);
    return [joints[i], [x + 16, y + side * 20], [x + 32, y + side * 14], [x + 54, y + side * 34]] as const;
  });
  g.lineJoin = 'round';
  g.lineCap = 'round';
  for (const [colour, share] of [
    [clear(edge, 0.45), 3.2],
    [body, 1.7],
    [core, 0.8],
  ] as const) {
    line(g, colour, width * share, ...joints);
    for (const fork of forks) line(g, colour, width * share * 0.35, ...fork);
  }
}

/** Puffs that roll outwards and up. */
export function dust(g: Pen, p: number, r: number, colour: string): void {
  for (let i = 0; i < 9; i++) {
    const far = r * (0.3 + 0.7 * out(p));
    const [x, y] = [Math.cos((i * TURN) / 9) * far, Math.sin((i * TURN) / 9) * far * 0.45 - p * 18];
    for (const [dx, dy, size] of [
      [0, 0, 1],
      [10, 4, 0.7],
      [-9, 5, 0.6],
    ]) {
      disc(g, x + dx, y + dy, (9 + 9 * p) * size);
      g.fillStyle = clear(colour, 0.6 * (1 - p));
      g.fill();
    }
  }
}

/** Small things that rise from a squad one after the other; as a loop it ends where it begins. */
export function rising(g: Pen, p: number, count: number, height: number, draw: (i: number) => void): void {
  for (let i = 0; i < count; i++) {
    const q = (p + i * 0.382) % 1;
    at(g, Math.sin(i * 2.4) * 52, Math.cos(i * 1.7) * 36 - q * height, () => {
      g.globalAlpha *= Math.min(1, Math.sin(q * Math.PI) * 2);
      draw(i);
    });
  }
}

/** A column of light that stands on the origin. */
export function pillar(g: Pen, width: number, height: number, [core, body]: Hues): void {
  for (const [colour, share, alpha] of [
    [body, 1, 0.45],
    [body, 0.7, 0.4],
    [core, 0.35, 0.75],
  ] as const) {
    const half = (width * share) / 2;
    g.beginPath();
    g.moveTo(-half, -height);
    g.lineTo(half, -height);
    g.ellipse(0, 0, half, half * 0.45, 0, 0, Math.PI);
    g.fillStyle = fade(g, height, [clear(colour, 0), clear(colour, alpha), clear(colour, alpha)], 'y', -height);
    g.fill();
  }
}
