// The hall in which a new player chooses who he is: a round window, pillars and a carpet to stand on.
import type { Draw, Pen } from '../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../brush/colours';
import { clear, disc, fade, fret, glow, hills, mirrored, polygon, rounded } from '../brush/shapes';

/**
 * The height is a share of the picture's height but the radius a share of its width. The floor is
 * painted later and covers whatever reaches below its line: at a width of 640 the radius is 211,
 * and the opening clears the floor from a height of about 845.
 */
const WINDOW = { y: 0.37, r: 0.33 };
const FLOOR = 0.62;

/**
 * Paints from back to front: wall, window, floor, beam, then what stands before them. The pillar
 * follows the drape because it covers a part of it, and the lantern comes last so that its light
 * falls on both. The pillar ends at 0.67 of the height, below the floor line at 0.62, so its foot
 * stands on the boards.
 */
export const hall: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h * FLOOR, ['#1c0f0f', '#3d1a17', '#4b211a', '#2c1412']);
  g.fillRect(0, 0, w, h * FLOOR);
  panels(g, w, h);
  roundWindow(g, w / 2, h * WINDOW.y, w * WINDOW.r);
  floor(g, w, h);
  beam(g, w, h);
  mirrored(g, w, () => {
    drape(g, w * 0.2, h * 0.07, w * 0.19, h * 0.34);
    pillar(g, w * 0.155, h * 0.05, w * 0.075, h * 0.62);
    lantern(g, w * 0.31, h * 0.1, w * 0.05);
  });
};

/** Wood with a fretted border on both sides of the window. */
function panels(g: Pen, w: number, h: number) {
  mirrored(g, w, () => {
    g.strokeStyle = clear(GOLD, 0.3);
    g.lineWidth = 2;
    g.strokeRect(w * 0.215, h * 0.1, w * 0.565, h * 0.5);
  });
  fret(g, w * 0.23, h * 0.565, w * 0.54, h * 0.017, clear(GOLD, 0.4));
}

/** Hills in the morning mist, seen through a round opening. */
function roundWindow(g: Pen, x: number, y: number, r: number) {
  // The clip keeps the landscape inside the opening, and the shift puts the origin at its upper
  // left corner, so that what follows is given in shares of size.
  g.save();
  disc(g, x, y, r);
  g.clip();
  g.translate(x - r, y - r);
  const size = r * 2;
  g.fillStyle = fade(g, size, ['#f0c98c', '#fbe7bd', '#fff4d8', '#f1d6a4']);
  g.fillRect(0, 0, size, size);
  g.fillStyle = glow(g, size * 0.62, size * 0.3, size * 0.5, ['#fff7dd', '#ffe9b4aa', '#ffe9b400']);
  g.fillRect(0, 0, size, size);
  disc(g, size * 0.62, size * 0.3, size * 0.085);
  // Starts at the sun's upper edge, 0.3 - 0.085 = 0.215, and runs for its diameter of 0.17.
  g.fillStyle = fade(g, size * 0.17, ['#e2573b', '#ef9a62'], 'y', size * 0.215);
  g.fill();
  hills(g, size, size * 0.72, size * 0.3, '#c0ad8c', 'hall far', 7);
  hills(g, size, size * 0.82, size * 0.26, '#94896f', 'hall middle', 6);
  // Mist over the feet of the first two ranges; the near range follows it and stays clear.
  g.fillStyle = fade(g, size * 0.22, ['#fff4d800', '#fff4d8dd', '#fff4d800'], 'y', size * 0.62);
  g.fillRect(0, size * 0.62, size, size * 0.22);
  hills(g, size, size * 1.02, size * 0.26, '#5f5a4c', 'hall near', 5);
  // A branch of plum reaches in.
  g.lineCap = 'round';
  for (const [colour, width, points] of [
    ['#3a241c', 9, [0.02, 0.2, 0.2, 0.26, 0.34, 0.16]],
    ['#3a241c', 5, [0.18, 0.25, 0.28, 0.34, 0.42, 0.33]],
    ['#3a241c', 3, [0.3, 0.19, 0.4, 0.12, 0.46, 0.14]],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.beginPath();
    g.moveTo(size * points[0], size * points[1]);
    g.quadraticCurveTo(size * points[2], size * points[3], size * points[4], size * points[5]);
    g.stroke();
  }
  for (const [dx, dy, s] of [
    [0.12, 0.2, 1],
    [0.2, 0.27, 1.2],
    [0.26, 0.2, 0.9],
    [0.34, 0.16, 1.1],
    [0.3, 0.33, 0.8],
    [0.41, 0.33, 1],
    [0.46, 0.14, 0.9],
    [0.39, 0.11, 0.7],
  ] as const) {
    blossom(g, size * dx, size * dy, 9 * s);
  }
  // Takes back clip and shift, so the frame is placed by x and y again. Its stroke reaches from r
  // - 2 to r + 20 and hides the rim of the clipped picture.
  g.restore();
  disc(g, x, y, r + 9);
  g.strokeStyle = '#2a1210';
  g.lineWidth = 22;
  g.stroke();
  for (const [at, width] of [
    [r - 1, 3],
    [r + 20, 4],
  ] as const) {
    disc(g, x, y, at);
    g.strokeStyle = fade(g, r * 2, [GOLD_LIGHT, GOLD, '#8a6128'], 'y', y - r);
    g.lineWidth = width;
    g.stroke();
  }
}

/**
 * Five petals 72 degrees apart overlap their neighbours, and the yellow heart covers the small gap
 * they leave in the middle.
 */
function blossom(g: Pen, x: number, y: number, r: number) {
  for (let i = 0; i < 5; i++) {
    const angle = (i / 5) * Math.PI * 2;
    disc(g, x + Math.cos(angle) * r * 0.62, y + Math.sin(angle) * r * 0.62, r * 0.52);
    g.fillStyle = i % 2 ? '#d8434a' : '#e8646a';
    g.fill();
  }
  disc(g, x, y, r * 0.26);
  g.fillStyle = '#ffe2a0';
  g.fill();
}

/** Polished boards with the light of the window on them, and a carpet to stand on. */
function floor(g: Pen, w: number, h: number) {
  const top = h * FLOOR;
  g.fillStyle = fade(g, h - top, ['#5a2c1e', '#3a1b15', '#1d0f0d', '#140b0a'], 'y', top);
  g.fillRect(0, top, w, h - top);
  g.strokeStyle = '#00000044';
  g.lineWidth = 2;
  // The joints lie 0.045 of the width apart at the wall and 0.13 at the front, so they fan out as
  // in perspective. Fourteen to a side are enough to pass the far corners: 14 × 0.045 = 0.63, more
  // than half the width.
  for (let i = -14; i <= 14; i++) {
    g.beginPath();
    g.moveTo(w / 2 + i * w * 0.045, top);
    g.lineTo(w / 2 + i * w * 0.13, h);
    g.stroke();
  }
  g.save();
  g.translate(w / 2, top + h * 0.02);
  g.scale(1, 0.42);
  g.fillStyle = glow(g, 0, 0, w * 0.5, ['#ffdf9c66', '#ffdf9c22', '#ffdf9c00']);
  g.fillRect(-w / 2, -w / 2, w, w * 1.4);
  g.restore();
  g.fillStyle = fade(g, 10, ['#ffdf9c66', '#ffdf9c00'], 'y', top);
  g.fillRect(0, top, w, 10);
  carpet(g, w, top, h);
}

function carpet(g: Pen, w: number, top: number, h: number) {
  // Draws the carpet's outline, narrowed to a share of its half width. The strips go from wide to
  // narrow and leave the earlier ones visible as borders: at a width of 640 the step from 1 to
  // 0.965 leaves a gold edge of about 4 pixels at the far end and 10 at the near one.
  const strip = (inner: number, colour: string | CanvasGradient) => {
    const at = (y: number, half: number) => [w / 2 - half * inner, y, w / 2 + half * inner] as const;
    const [left, y, right] = at(top + 4, w * 0.17);
    const [nearLeft, nearY, nearRight] = at(h, w * 0.47);
    polygon(g, [left, y], [right, y], [nearRight, nearY], [nearLeft, nearY]);
    g.fillStyle = colour;
    g.fill();
  };
  strip(1, fade(g, h - top, ['#8f5f24', GOLD, '#6d4a1c'], 'y', top));
  strip(0.965, fade(g, h - top, ['#6f1c17', '#9c2f26', '#5a1512', '#2a0b0a'], 'y', top));
  strip(0.86, clear(GOLD, 0.55));
  strip(0.848, fade(g, h - top, ['#7c211b', '#b03a2e', '#641814', '#2a0b0a'], 'y', top));
}

function beam(g: Pen, w: number, h: number) {
  g.fillStyle = fade(g, h * 0.07, ['#120a0a', '#2c1412', '#4a1d17']);
  g.fillRect(0, 0, w, h * 0.07);
  fret(g, 0, h * 0.047, w, h * 0.014, clear(GOLD, 0.55));
  g.fillStyle = GOLD;
  g.fillRect(0, h * 0.068, w, 3);
}

function pillar(g: Pen, x: number, top: number, width: number, height: number) {
  const left = x - width / 2;
  // Dark at both sides and bright in the middle, so that the flat rectangle looks round; bands and
  // base repeat it.
  g.fillStyle = fade(g, width, ['#3a0e0c', '#a2362a', '#c8523c', '#7a211b', '#2c0a09'], 'x', left);
  g.fillRect(left, top, width, height);
  for (const at of [0.03, 0.1, 0.9]) {
    g.fillStyle = fade(g, width, ['#6d4718', GOLD_LIGHT, GOLD, '#5a3a12'], 'x', left);
    g.fillRect(left - 2, top + height * at, width + 4, height * 0.014);
  }
  rounded(g, left - width * 0.18, top + height * 0.955, width * 1.36, height * 0.05, 8);
  g.fillStyle = fade(g, width, ['#2b2521', '#8d8577', '#3a342e'], 'x', left);
  g.fill();
}

function drape(g: Pen, x: number, top: number, width: number, height: number) {
  g.beginPath();
  g.moveTo(x - width * 0.7, top);
  g.lineTo(x + width * 1.1, top);
  g.bezierCurveTo(
    x + width * 0.8,
    top + height * 0.4,
    x + width * 0.1,
    top + height * 0.5,
    x - width * 0.1,
    top + height * 0.72,
  );
  g.lineTo(x - width * 0.12, top + height);
  g.lineTo(x - width * 0.7, top + height);
  g.closePath();
  g.fillStyle = fade(g, width * 1.8, ['#5a1411', '#a4332a', '#7c1f1a', '#b5443a'], 'x', x - width * 0.7);
  g.fill();
  g.save();
  g.clip();
  g.lineWidth = 5;
  for (let i = 0; i < 8; i++) {
    g.strokeStyle = i % 2 ? '#00000030' : '#ffffff12';
    g.beginPath();
    g.moveTo(x - width * 0.5 + (i * width) / 5, top);
    g.quadraticCurveTo(x + width * 0.1, top + height * 0.5, x - width * (0.62 - i * 0.07), top + height);
    g.stroke();
  }
  g.restore();
  // The current path is not part of what restore brings back, so the gold follows the last fold,
  // from x + 0.9 width at the top to x - 0.13 width at the foot, no longer clipped.
  g.strokeStyle = GOLD;
  g.lineWidth = 3;
  g.stroke();
}

function lantern(g: Pen, x: number, top: number, r: number) {
  g.fillStyle = glow(g, x, top + r * 1.7, r * 3.4, ['#ffb04a88', '#ff9a3a22', '#ff9a3a00']);
  disc(g, x, top + r * 1.7, r * 3.4);
  g.fill();
  g.fillStyle = '#2a1210';
  // The cord ends inside the body, which is painted over it.
  g.fillRect(x - 1.5, top - r * 1.2, 3, r * 1.8);
  g.beginPath();
  g.ellipse(x, top + r * 1.6, r, r * 1.12, 0, 0, Math.PI * 2);
  g.fillStyle = glow(g, x, top + r * 1.6, r * 1.2, ['#ffe9a8', '#ff9a3c', '#d23a20']);
  g.fill();
  g.strokeStyle = '#8a1f1466';
  g.lineWidth = 2;
  // Ellipses of the same height but less width meet at top and bottom and read as ribs.
  for (const share of [0.35, 0.75]) {
    g.beginPath();
    g.ellipse(x, top + r * 1.6, r * share, r * 1.12, 0, 0, Math.PI * 2);
    g.stroke();
  }
  for (const at of [0.4, 2.64]) {
    rounded(g, x - r * 0.5, top + r * at, r, r * 0.2, 3);
    g.fillStyle = GOLD;
    g.fill();
  }
  polygon(g, [x - 4, top + r * 2.8], [x + 4, top + r * 2.8], [x + 2, top + r * 4], [x - 2, top + r * 4]);
  g.fillStyle = '#c8402f';
  g.fill();
}
