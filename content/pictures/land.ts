// Ground that is larger than any picture: drawn in its own coordinates, one tile at a time.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { clear, disc, glow } from '../brush/shapes';

interface Land {
  readonly width: number;
  readonly height: number;
  /**
   * The first tone is the ground, the others are washed over it at random. With a single tone the
   * wash index comes to 1, past the end, and the fixed fallback colour is used.
   */
  readonly tones: readonly string[];
  /** Roads, water, hills: drawn over the meadow, under the trees. */
  readonly features?: (g: Pen) => void;
  /** Things on the land that are too small to be seen from afar. */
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
    // Scaling comes first, so this shift counts in land units and puts (left, top) on the
    // picture's corner. At scale 0.1 a picture 400 wide covers 4000 units: from left 1000, `right`
    // is 5000.
    g.translate(-left, -top);
    const [right, bottom] = [left + w / scale, top + h / scale];
    g.fillStyle = land.tones[0] ?? '#c9bd8a';
    g.fillRect(left, top, w / scale, h / scale);
    const each = (cell: number, seed: string, draw: (x: number, y: number, roll: () => number) => void) => {
      // Two spare cells on either side, since shapes reach in from outside: a wash spreads up to
      // 370 units, and two of its cells are 460.
      for (let cy = Math.floor(top / cell) - 2; cy * cell < bottom + cell * 2; cy++) {
        for (let cx = Math.floor(left / cell) - 2; cx * cell < right + cell * 2; cx++) {
          // The seed holds the cell's coordinates and nothing of the tile's, so neighbouring tiles
          // ask for the same shapes along their border. The order of rolls matters too: x, y, then
          // those in `draw`.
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
    // Seen from afar, the land ends with its features. The number of grass cells would grow with
    // the square of 1 / scale.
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

/**
 * (x, y) is the foot of the trunk. The crown reaches 1.59 times `size` above it, about 95 units
 * for a tree of 60.
 */
function tree(g: Pen, x: number, y: number, size: number): void {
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

export const WORLD_LAND: Land = {
  width: 8192,
  height: 8192,
  tones: ['#cfc08c', '#b3a871', '#9fa56c', '#d9cb9c'],
};
