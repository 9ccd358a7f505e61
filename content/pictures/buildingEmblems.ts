// Small things that stand for what a building offers, each in a square of 100.
import type { Pen } from '../brush/canvas';
import { disc, fade, polygon, rounded, write } from '../brush/shapes';
import { hundred, outlined } from './goods';

type Colours = readonly string[];

/**
 * In these lists the colours run from light to dark. Some pictures take single entries, such as
 * GOLD[1] for a plain stroke, so the order matters beyond the gradients.
 */
const GOLD: Colours = ['#fff4c4', '#f3c548', '#b8741c'];
const STEEL: Colours = ['#ffffff', '#c3ced8', '#6f7d8a'];
const WOOD: Colours = ['#dba463', '#a5672e', '#6b3d17'];
const RED: Colours = ['#f57a5c', '#c8301f', '#7c140d'];
const BRONZE: Colours = ['#b5dcb8', '#5d9c7c', '#2c5a48'];
const PAPER: Colours = ['#fffbea', '#f3e2b6', '#dcc088'];
const STONE: Colours = ['#dcd6c8', '#a9a294', '#736c60'];
const BLUE: Colours = ['#7fb6e0', '#356fa8', '#1a3d66'];
const EDGE = '#20120a';

/**
 * Works on the path that stands on the canvas, so the path has to be built first. The gradient is
 * measured over 100 units and not over the shape, so a small part shows only a slice of the
 * colours.
 */
const paint = (g: Pen, colours: Colours, width = 6) => outlined(g, fade(g, 100, colours), EDGE, width);

/** A shape by its corners, x and y in turn. */
function shape(g: Pen, colours: Colours, ...numbers: number[]): void {
  // An odd place gives an empty list, which flatMap drops: 50, 4, 90, 48 becomes [50, 4], [90,
  // 48]. The numbers have to come in pairs, or the last corner has no y.
  polygon(g, ...numbers.flatMap((x, i) => (i % 2 ? [] : [[x, numbers[i + 1]] as const])));
  paint(g, colours);
}

function block(g: Pen, colours: Colours, x: number, y: number, w: number, h: number, r = 3): void {
  rounded(g, x, y, w, h, r);
  paint(g, colours);
}

/** Straight strokes, each from one point to another. */
function lines(g: Pen, colour: string, width: number, ...strokes: (readonly number[])[]): void {
  // All strokes share one path and are drawn at once, in one colour and width.
  g.beginPath();
  for (const [x, y, toX, toY] of strokes) {
    g.moveTo(x, y);
    g.lineTo(toX, toY);
  }
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.stroke();
}

function turned(g: Pen, angle: number, draw: () => void): void {
  g.save();
  // Moves the middle of the square to the origin and back, so that the turn, in radians, leaves
  // 50, 50 in place.
  g.translate(50, 50);
  g.rotate(angle);
  g.translate(-50, -50);
  draw();
  g.restore();
}

function flame(g: Pen, x: number, base: number, size: number): void {
  // Starts and ends at the foot; the tip is at x + 2, base - size. Here the gradient begins at the
  // tip and spans the flame's own height.
  g.beginPath();
  g.moveTo(x, base);
  g.bezierCurveTo(x - size * 0.8, base, x - size * 0.4, base - size * 0.6, x + 2, base - size);
  g.bezierCurveTo(x + size * 0.1, base - size * 0.5, x + size * 0.9, base - size * 0.1, x, base);
  outlined(g, fade(g, size, ['#ff6a2a', '#ffe27a'], 'y', base - size), EDGE, 4);
}

function sword(g: Pen): void {
  // The tip at y -4 lies above the square, but the emblem shows the sword turned: at 0.75 the tip
  // comes to about 87, 10. The guard is drawn last to cover the joint of blade and grip.
  shape(g, STEEL, 50, -4, 58, 10, 57, 68, 43, 68, 42, 10);
  lines(g, '#6f7d8a', 2, [50, 8, 50, 66]);
  block(g, RED, 45, 72, 10, 26);
  block(g, GOLD, 34, 66, 32, 8);
}

function mallet(g: Pen): void {
  block(g, WOOD, 44, 24, 12, 74, 5);
  block(g, STEEL, 22, 10, 56, 28, 5);
  lines(g, '#b8741c', 4, [33, 12, 33, 36], [67, 12, 67, 36]);
}

export const rise = hundred((g) => {
  shape(g, GOLD, 50, 4, 90, 48, 66, 48, 66, 72, 34, 72, 34, 48, 10, 48);
  block(g, GOLD, 34, 82, 32, 10, 2);
});

export const haste = hundred((g) => {
  // The first arrow's point is at 56 and the second one's notch at 70, so 14 units stay between
  // them, less the outlines.
  for (const x of [10, 46]) shape(g, GOLD, x, 16, x + 20, 16, x + 46, 50, x + 20, 84, x, 84, x + 24, 50);
});

export const hammer = hundred((g) => turned(g, 0.7, () => mallet(g)));

export const swords = hundred((g) => {
  for (const angle of [-0.75, 0.75]) turned(g, angle, () => sword(g));
});

export const gate = hundred((g) => {
  block(g, RED, 20, 40, 60, 52, 1);
  lines(g, EDGE, 4, [50, 44, 50, 92]);
  for (const x of [41, 59]) {
    disc(g, x, 68, 4);
    paint(g, [GOLD[0], GOLD[1]], 3);
  }
  // The roof comes last: its lower edge at 46 hides the top of the door, which begins at 40.
  g.beginPath();
  g.moveTo(2, 34);
  g.quadraticCurveTo(22, 36, 30, 12);
  g.lineTo(70, 12);
  g.quadraticCurveTo(78, 36, 98, 34);
  g.quadraticCurveTo(92, 46, 80, 46);
  g.lineTo(20, 46);
  g.quadraticCurveTo(8, 46, 2, 34);
  paint(g, GOLD);
});

export const scroll = hundred((g) => {
  block(g, PAPER, 16, 22, 68, 56, 1);
  lines(g, '#5a3a1c', 5, [66, 34, 66, 66], [52, 34, 52, 66], [38, 34, 38, 54]);
  // The rods overlap the paper by 4 units on each side and hide its ends.
  for (const x of [6, 80]) block(g, RED, x, 12, 14, 76, 6);
});

export const book = hundred((g) => {
  block(g, PAPER, 24, 14, 62, 78);
  // The cover lies 8 further left and 6 higher than the equally large pages, which therefore show
  // at the right and below.
  block(g, BLUE, 16, 8, 62, 78);
  lines(g, '#f3e2b6', 3, [66, 10, 66, 84], [66, 26, 76, 26], [66, 47, 76, 47], [66, 68, 76, 68]);
  g.fillStyle = PAPER[0];
  g.fillRect(25, 17, 18, 44);
  lines(g, EDGE, 4, [34, 24, 34, 36], [34, 44, 34, 54]);
});

export const shield = hundred((g) => {
  g.beginPath();
  g.moveTo(50, 6);
  g.quadraticCurveTo(66, 20, 86, 18);
  g.quadraticCurveTo(90, 74, 50, 95);
  g.quadraticCurveTo(10, 74, 14, 18);
  g.quadraticCurveTo(34, 20, 50, 6);
  paint(g, RED, 14);
  // Strokes the same path again, so no new path may begin before this. At 7 against 14, the gold
  // leaves 3.5 units of the dark edge outside it.
  g.strokeStyle = GOLD[1];
  g.lineWidth = 7;
  g.stroke();
  disc(g, 50, 48, 13);
  paint(g, GOLD);
});

export const wall = hundred((g) => {
  shape(g, STONE, 8, 88, 12, 18, 28, 18, 28, 32, 42, 32, 42, 18, 58, 18, 58, 32, 72, 32, 72, 18, 88, 18, 92, 88);
  lines(g, '#5c564c', 2.5, [12, 46, 88, 46], [11, 66, 89, 66], [26, 46, 26, 66], [74, 46, 74, 66]);
  g.beginPath();
  g.moveTo(37, 88);
  // Runs over the top, from 37, 66 to 63, 66; the canvas joins it to the starting point by a
  // straight line.
  g.arc(50, 66, 13, Math.PI, 0);
  g.lineTo(63, 88);
  paint(g, RED, 5);
});

export const anvil = hundred((g) => {
  flame(g, 54, 40, 38);
  shape(g, STEEL, 4, 42, 92, 42, 92, 56, 68, 62, 66, 74, 82, 90, 26, 90, 42, 74, 40, 62, 20, 56);
});

export const cauldron = hundred((g) => {
  flame(g, 50, 40, 38);
  // Legs and handles come before the body and the rim, which cover their inner ends.
  for (const x of [24, 64]) block(g, BRONZE, x, 68, 12, 26);
  for (const x of [14, 74]) block(g, BRONZE, x, 22, 12, 22);
  block(g, BRONZE, 17, 42, 66, 36, 14);
  block(g, BRONZE, 10, 38, 80, 10);
  lines(g, GOLD[1], 4, [28, 61, 40, 61], [48, 61, 52, 61], [60, 61, 72, 61]);
});

export const wine = hundred((g) => {
  g.beginPath();
  g.moveTo(36, 26);
  g.bezierCurveTo(0, 34, 12, 78, 32, 94);
  g.lineTo(68, 94);
  g.bezierCurveTo(88, 78, 100, 34, 64, 26);
  paint(g, ['#a5672e', '#6b3d17', '#3d200a']);
  shape(g, RED, 34, 8, 66, 8, 64, 20, 72, 30, 28, 30, 36, 20);
  shape(g, [RED[0], RED[1]], 50, 36, 76, 62, 50, 88, 24, 62);
  write(g, '酒', 50, 62, 32, { fill: '#fffbea' });
});

export const junk = hundred((g) => {
  lines(g, EDGE, 6, [50, 4, 50, 72]);
  shape(g, [RED[0], RED[1]], 34, 14, 66, 8, 80, 60, 24, 60);
  lines(g, '#6a1009', 3, [32, 29, 70, 25], [28, 45, 75, 43]);
  shape(g, WOOD, 4, 62, 26, 70, 74, 70, 96, 60, 80, 90, 22, 90);
});

export const helmet = hundred((g) => {
  flame(g, 50, 28, 28);
  shape(g, RED, 20, 56, 80, 56, 92, 90, 66, 92, 62, 70, 38, 70, 34, 92, 8, 90);
  g.beginPath();
  // Only the upper half; the gold band, from 54 to 65, covers its lower edge at 60.
  g.ellipse(50, 60, 31, 36, 0, Math.PI, 0);
  paint(g, STEEL);
  shape(g, [GOLD[0], GOLD[1]], 15, 54, 40, 54, 50, 40, 60, 54, 85, 54, 85, 65, 15, 65);
});

export const stall = hundred((g) => {
  lines(g, EDGE, 8, [20, 36, 20, 70], [80, 36, 80, 70]);
  // The counter is drawn after these and begins at 66, so it hides the lowest part of each disc,
  // which reaches down to 69.
  for (const x of [36, 50, 64]) {
    disc(g, x, 62, 7);
    paint(g, GOLD, 4);
  }
  block(g, WOOD, 12, 66, 76, 24);
  shape(g, RED, 18, 12, 82, 12, 96, 42, 4, 42);
  lines(g, PAPER[0], 8, [30, 17, 23, 38], [50, 17, 50, 38], [70, 17, 77, 38]);
});

export const wheel = hundred((g) => {
  disc(g, 50, 52, 42);
  paint(g, GOLD);
  for (let i = 0; i < 8; i++) {
    g.beginPath();
    // Starting at the middle makes a wedge of each arc. The number of wedges has to be even, or
    // the first and the last would have the same colour side by side.
    g.moveTo(50, 52);
    g.arc(50, 52, 35, (i * Math.PI) / 4, ((i + 1) * Math.PI) / 4);
    g.fillStyle = i % 2 ? RED[1] : PAPER[0];
    g.fill();
  }
  shape(g, GOLD, 50, 22, 59, 54, 50, 62, 41, 54);
});

export const cage = hundred((g) => {
  block(g, ['#4a3d33', '#15100d'], 16, 16, 68, 68);
  for (const x of [14, 35, 56, 77]) block(g, WOOD, x, 8, 9, 84);
  for (const y of [18, 72]) block(g, WOOD, 6, y, 88, 10);
});

export const blossom = hundred((g) => {
  for (let i = 0; i < 5; i++) {
    // Steps of 72 degrees, clockwise from the top: the first petal is at 50, 27. The petals end 5
    // units short of the middle, and the disc drawn last covers that gap.
    disc(g, 50 + 25 * Math.sin(i * 0.4 * Math.PI), 52 - 25 * Math.cos(i * 0.4 * Math.PI), 20);
    outlined(g, fade(g, 100, ['#ffc4d4', '#ec5f8a']), '#6a1030', 5);
  }
  disc(g, 50, 52, 12);
  paint(g, GOLD, 4);
});

export const paw = hundred((g) => {
  for (const [x, y, w, h] of [
    [50, 70, 25, 20],
    [15, 48, 9, 13],
    [37, 26, 10, 15],
    [63, 26, 10, 15],
    [85, 48, 9, 13],
  ]) {
    g.beginPath();
    // The tilt grows with the distance from the middle: at x 15 it is about -0.39, so the outer
    // toes lean outwards, and the pad at 50 stays level.
    g.ellipse(x, y, w, h, (x - 50) / 90, 0, Math.PI * 2);
    paint(g, WOOD);
  }
});

/** Two rings that hold each other. */
export const joined = hundred((g) => {
  for (const [x, colour] of [
    [34, '#8fe0b0'],
    [66, GOLD[1]],
  ] as const) {
    // The path is stroked twice, wide and dark, then narrower in colour, which leaves 3.5 units of
    // edge on both sides of the ring.
    disc(g, x, 50, 24);
    g.strokeStyle = EDGE;
    g.lineWidth = 18;
    g.stroke();
    g.strokeStyle = colour;
    g.lineWidth = 11;
    g.stroke();
  }
});
