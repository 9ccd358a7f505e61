// Any part of the city's ground, at any scale. What it shows depends on the place alone, so tiles meet without seams.
import { canvas, type Draw, dice, type Pen } from '../../brush/canvas';
import { MAP } from '../layout';
import { country } from './country';
import { type Mark, type Reach, ragged } from './marks';
import { townFloor, townThings, yards } from './town';

let listed: readonly Mark[] | undefined;

function allMarks(): readonly Mark[] {
  const { lying, standing } = country();
  const upright = [...standing, ...townThings()].sort((a, b) => a.depth - b.depth);
  return [...lying, ...townFloor(), ...yards(), ...upright];
}

type Colour = readonly [r: number, g: number, b: number, alpha: number];

const ramp = (from: number, to: number, value: number) => Math.max(0, Math.min(1, (value - from) / (to - from)));

const PAPER = [219, 210, 164];
/** Washes of watercolour: the colour, the size of its patches, and how much of the ground stays free of it. */
const WASHES = [
  { colour: [176, 190, 128], size: 620, from: 0.43 },
  { colour: [150, 182, 146], size: 480, from: 0.54 },
  { colour: [140, 164, 104], size: 300, from: 0.57 },
];

function meadow(x: number, y: number): Colour {
  let [r, g, b] = PAPER;
  for (const { colour, size, from } of WASHES) {
    const wet = ragged(x / size + size, (y * 2) / size);
    const part = ramp(from, from + 0.025, wet) * 0.3 + ramp(from - 0.12, from + 0.2, wet) * 0.42;
    r += (colour[0] - r) * part;
    g += (colour[1] - g) * part;
    b += (colour[2] - b) * part;
  }
  return [r, g, b, 255];
}

function haze(x: number, y: number): Colour {
  const inside = Math.min(x * 2.2, y * 1.3, MAP.width - x, MAP.height - y);
  if (inside > 480) return [240, 237, 220, 0];
  return [240, 237, 220, ramp(330, -90, inside + (ragged(x / 420, y / 130) - 0.5) * 300) ** 1.5 * 235];
}

/**
 * Computes the colours only on a coarse grid, slightly larger than the picture, and stretches that to the full size.
 */
function wash(g: Pen, [left, top, right, bottom]: Reach, cell: number, colourAt: (x: number, y: number) => Colour) {
  const [i0, j0] = [Math.floor(left / cell) - 2, Math.floor(top / cell) - 2];
  const [columns, rows] = [Math.ceil(right / cell) + 2 - i0, Math.ceil(bottom / cell) + 2 - j0];
  const small = canvas(columns, rows);
  const pixels = small.getContext('2d').createImageData(columns, rows);
  for (let j = 0; j < rows; j++) {
    for (let i = 0; i < columns; i++)
      pixels.data.set(colourAt((i0 + i) * cell, (j0 + j) * cell), (j * columns + i) * 4);
  }
  small.getContext('2d').putImageData(pixels, 0, 0);
  g.drawImage(small, i0 * cell, j0 * cell, columns * cell, rows * cell);
}

const GRAIN = 256;
let fibres: ReturnType<typeof canvas> | undefined;

function paperGrain() {
  const sheet = canvas(GRAIN, GRAIN);
  const pixels = sheet.getContext('2d').createImageData(GRAIN, GRAIN);
  const roll = dice('paper');
  for (let i = 0; i < pixels.data.length; i += 4) {
    pixels.data.set(roll() < 0.5 ? [70, 60, 30, roll() * 13] : [255, 250, 230, roll() * 17], i);
  }
  sheet.getContext('2d').putImageData(pixels, 0, 0);
  return sheet;
}

/** The part whose corner is (left, top); `scale` 0.125 shows eight times as much. */
export const groundAt =
  (left: number, top: number, scale = 1): Draw =>
  (g, w, h) => {
    const view = [left, top, left + w / scale, top + h / scale] as const;
    g.scale(scale, scale);
    g.translate(-left, -top);
    wash(g, view, scale < 1 ? 32 : 4, meadow);
    listed ??= allMarks();
    for (const { bounds, draw } of listed) {
      if ((bounds[3] - bounds[1]) * scale < 4) continue;
      if (bounds[0] < view[2] && bounds[1] < view[3] && bounds[2] > left && bounds[3] > top) draw(g, scale);
    }
    wash(g, view, scale < 1 ? 32 : 16, haze);
    if (scale < 1) return;
    fibres ??= paperGrain();
    for (let y = top - (top % GRAIN); y < view[3]; y += GRAIN) {
      for (let x = left - (left % GRAIN); x < view[2]; x += GRAIN) g.drawImage(fibres, x, y);
    }
  };
