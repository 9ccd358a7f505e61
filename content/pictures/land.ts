// Ground that is larger than any picture: drawn in its own coordinates, one tile at a time.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { clear, disc, fade, glow, polygon } from '../brush/shapes';

export interface Land {
  readonly width: number;
  readonly height: number;
  readonly tones: readonly string[];
  /** Roads, water, hills: drawn over the meadow, under the trees. */
  readonly features?: (g: Pen) => void;
  /** What stands on it and is too small to be seen from afar. */
  readonly things?: (g: Pen) => void;
  readonly treeless?: boolean;
  /** Where nothing grows. */
  readonly bare?: (x: number, y: number) => boolean;
}

/** The part of the land whose corner is (left, top); `scale` 0.1 shows ten times as much. */
export const landscapeAt =
  (land: Land, left: number, top: number, scale = 1): Draw =>
  (g, w, h) => {
    g.scale(scale, scale);
    g.translate(-left, -top);
    const [right, bottom] = [left + w / scale, top + h / scale];
    g.fillStyle = land.tones[0] ?? '#c9bd8a';
    g.fillRect(left, top, w / scale, h / scale);
    const each = (cell: number, seed: string, draw: (x: number, y: number, roll: () => number) => void) => {
      for (let cy = Math.floor(top / cell) - 2; cy * cell < bottom + cell * 2; cy++) {
        for (let cx = Math.floor(left / cell) - 2; cx * cell < right + cell * 2; cx++) {
          const roll = dice(`${seed} ${cx} ${cy}`);
          draw((cx + roll()) * cell, (cy + roll()) * cell, roll);
        }
      }
    };
    each(230, 'wash', (x, y, roll) => {
      const r = 180 + roll() * 190;
      const colour = land.tones[1 + Math.floor(roll() * (land.tones.length - 1))] ?? '#a8a56f';
      g.fillStyle = glow(g, x, y, r, [clear(colour, 0.6), clear(colour, 0.3), clear(colour, 0)]);
      g.fillRect(x - r, y - r, r * 2, r * 2);
    });
    land.features?.(g);
    if (scale < 0.4) return;
    each(64, 'grass', (x, y, roll) => {
      if (land.bare?.(x, y)) return;
      g.strokeStyle = roll() < 0.5 ? '#5d673f77' : '#7d7a4a77';
      g.lineWidth = 1.5;
      g.beginPath();
      for (const lean of [-4, 0, 4]) {
        g.moveTo(x, y);
        g.lineTo(x + lean, y - 8);
      }
      g.stroke();
    });
    if (land.treeless) return;
    each(190, 'tree', (x, y, roll) => {
      if (!land.bare?.(x, y) && roll() < 0.55) tree(g, x, y, 34 + roll() * 26);
    });
    land.things?.(g);
  };

export function tree(g: Pen, x: number, y: number, size: number): void {
  g.fillStyle = '#2a261c44';
  g.beginPath();
  g.ellipse(x + size * 0.25, y, size * 0.75, size * 0.22, 0, 0, Math.PI * 2);
  g.fill();
  g.strokeStyle = '#4a3322';
  g.lineWidth = size / 8;
  g.beginPath();
  g.moveTo(x, y);
  g.lineTo(x, y - size * 0.6);
  g.stroke();
  for (const [dx, dy, r, colour] of [
    [-0.32, -0.75, 0.4, '#4f6340'],
    [0.32, -0.8, 0.4, '#5a7046'],
    [0, -1.15, 0.44, '#6d8553'],
  ] as const) {
    disc(g, x + dx * size, y + dy * size, r * size);
    g.strokeStyle = '#2a3322';
    g.lineWidth = 3;
    g.stroke();
    g.fillStyle = colour;
    g.fill();
    disc(g, x + (dx - 0.1) * size, y + (dy - 0.12) * size, r * size * 0.5);
    g.fillStyle = '#ffffff22';
    g.fill();
  }
}

/** Buildings stand in blocks between roads that run two steps across for one down. */
const CITY = { x: 2816, y: 1400, block: 264, blocks: 3.5 };

/** The point of the city that lies `u` blocks down to the right and `v` blocks up to the right of its middle. */
export const cityPoint = (u: number, v: number): readonly [number, number] => [
  CITY.x + (u + v) * CITY.block * 1.2,
  CITY.y + (u - v) * CITY.block * 0.6,
];

const inCity = (x: number, y: number, margin = 0) =>
  Math.abs(x - CITY.x) / 2 + Math.abs(y - CITY.y) < CITY.blocks * CITY.block * 1.2 + margin;

function path(g: Pen, points: readonly (readonly [number, number])[], strokes: readonly (readonly [string, number])[]) {
  g.lineCap = 'round';
  g.lineJoin = 'round';
  for (const [colour, width] of strokes) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.beginPath();
    points.forEach(([x, y], i) => {
      const next = points[i + 1];
      if (i === 0) g.moveTo(x, y);
      else if (next) g.quadraticCurveTo(x, y, (x + next[0]) / 2, (y + next[1]) / 2);
      else g.lineTo(x, y);
    });
    g.stroke();
  }
}

const RIVER = [
  [-200, 2300],
  [700, 2500],
  [1500, 2980],
  [2600, 2900],
  [3500, 3350],
  [4500, 3150],
  [5900, 3700],
] as const;

function mountain(g: Pen, x: number, y: number, size: number, seed: number) {
  const roll = dice(`mountain ${seed}`);
  const peak = x + (roll() - 0.5) * size * 0.3;
  const points = [
    [x - size, y],
    [x - size * 0.62, y - size * (0.4 + roll() * 0.2)],
    [x - size * 0.32, y - size * 0.55],
    [peak, y - size * (1 + roll() * 0.3)],
    [x + size * 0.36, y - size * 0.6],
    [x + size * 0.64, y - size * (0.35 + roll() * 0.2)],
    [x + size, y],
  ] as const;
  polygon(g, ...points);
  g.fillStyle = fade(g, size * 1.3, ['#4f5a55', '#7e8874', '#a5a67c00'], 'y', y - size * 1.25);
  g.fill();
  g.strokeStyle = '#2f362fbb';
  g.lineWidth = 4;
  g.lineJoin = 'round';
  g.beginPath();
  for (const [px, py] of points.slice(1, 6)) g.lineTo(px, py);
  g.stroke();
  g.lineWidth = 2.5;
  g.strokeStyle = '#2f362f55';
  for (const [px, py] of points.slice(1, 6)) {
    g.beginPath();
    g.moveTo(px, py);
    g.quadraticCurveTo(px + size * 0.06, py + size * 0.2, px + size * 0.02, py + size * 0.36);
    g.stroke();
  }
}

function cityFeatures(g: Pen) {
  for (let i = 0; i < 15; i++) mountain(g, i * 400 + 60, 330 + ((i * 97) % 120), 300 + ((i * 53) % 130), i);
  path(g, RIVER, [
    ['#8f8a5c', 290],
    ['#e2d6a8', 272],
    ['#7fa3a2', 250],
    ['#92b5b0', 200],
    ['#a6c5bd', 90],
  ]);
  const { blocks } = CITY;
  const corner = (u: number, v: number) => cityPoint(u * blocks, v * blocks);
  const square = [corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)] as const;
  // Trodden earth, then the wall with its battlements.
  polygon(g, ...square);
  g.fillStyle = '#dfd2ab';
  g.fill();
  for (const [colour, width] of [
    ['#5b5446', 44],
    ['#a39a85', 34],
    ['#c9c0a8', 12],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.lineJoin = 'round';
    polygon(g, ...square);
    g.stroke();
  }
  // Blocks lie in the paving, each a garden behind a low kerb; the middle one is the square before the palace.
  const garden = (u: number, v: number, r: number) =>
    polygon(g, cityPoint(u - r, v - r), cityPoint(u + r, v - r), cityPoint(u + r, v + r), cityPoint(u - r, v + r));
  const reach = Math.floor(blocks);
  for (let u = -reach; u <= reach; u++) {
    for (let v = -reach; v <= reach; v++) {
      const square = u === 0 && v === 0;
      garden(u, v, 0.4);
      g.strokeStyle = '#8d7c56';
      g.lineWidth = 9;
      g.stroke();
      g.strokeStyle = '#f0e6c8';
      g.lineWidth = 4;
      g.stroke();
      g.fillStyle = square ? '#cdc3aa' : '#bfb27c';
      g.fill();
      garden(u, v, square ? 0.34 : 0.3);
      g.strokeStyle = square ? '#a8322477' : '#a7a46b66';
      g.lineWidth = square ? 5 : 26;
      g.stroke();
      if (!square) {
        g.fillStyle = '#c9bb88';
        g.fill();
      }
    }
  }
  // From the south gate over the bridge.
  const gate = cityPoint(blocks, 0);
  path(
    g,
    [gate, [gate[0] + 160, gate[1] + 300], [gate[0] - 100, gate[1] + 900], [gate[0] + 200, 4700]],
    [
      ['#9c8a62', 86],
      ['#e0d1a6', 72],
    ],
  );
}

/** Trees at the corners of the gardens, seen only from near. */
function cityTrees(g: Pen) {
  const reach = Math.floor(CITY.blocks);
  for (let u = -reach; u <= reach; u++) {
    for (let v = reach; v >= -reach; v--) {
      const roll = dice(`garden ${u} ${v}`);
      for (const [du, dv] of [
        [-0.33, 0.33],
        [-0.33, -0.33],
        [0.33, 0.33],
        [0.33, -0.33],
      ] as const) {
        if ((u || v) && roll() < 0.6) tree(g, ...cityPoint(u + du, v + dv), 30 + roll() * 16);
      }
    }
  }
}

const nearRiver = (x: number, y: number) =>
  RIVER.some(([rx, ry], i) => {
    const next = RIVER[i + 1];
    if (!next || x < rx || x > next[0]) return false;
    return Math.abs(ry + ((x - rx) / (next[0] - rx)) * (next[1] - ry) - y) < 260;
  });

export const CITY_LAND: Land = {
  width: 5632,
  height: 4608,
  tones: ['#c4bb85', '#a9ab70', '#93a067', '#cfc390'],
  features: cityFeatures,
  things: cityTrees,
  bare: (x, y) => inCity(x, y, 90) || nearRiver(x, y) || y < 420,
};

export const WORLD_LAND: Land = {
  width: 8192,
  height: 8192,
  tones: ['#cfc08c', '#b3a871', '#9fa56c', '#d9cb9c'],
};
