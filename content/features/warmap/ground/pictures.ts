// The world map's ground. Copies of it overlap by a pixel, so its pattern repeats after its size less one pixel.
import { canvas, type Draw, dice, type Pen } from '../../../brush/canvas';
import { lines, oval, run, times } from '../../../city/kit/iso';
import type { Pictures } from '../../../features';
import { lotOf } from '../land';

/**
 * The period of the pattern, not the picture's size, which is one pixel more each way. The coarse
 * grid below has about one cell for three pixels.
 */
const [WIDTH, HEIGHT] = [2189, 1188];
const [COLUMNS, ROWS] = [730, 396];

/** Smooth noise that repeats after `cells` cells. The place is given in shares of that period. */
function noise(x: number, y: number, cells: number, seed: number): number {
  const [u, v] = [x * cells, y * cells];
  const [i, j] = [Math.floor(u), Math.floor(v)];
  // Eases both shares so that the slope is zero at the borders of a cell; plain shares would show
  // creases there. A share of 0.25 becomes about 0.16, and 0.5 stays.
  const [s, t] = [u - i, v - j].map((part) => part * part * (3 - 2 * part));
  // Wraps the corners so that opposite edges agree: with 5 cells, corner 5 is corner 0 again.
  // Adding `cells` first also serves i = -1, which the rim in `wash` produces. `cells` must be a
  // whole number.
  const corner = (di: number, dj: number) => lotOf((i + di + cells) % cells, (j + dj + cells) % cells, seed);
  return (corner(0, 0) * (1 - s) + corner(1, 0) * s) * (1 - t) + (corner(0, 1) * (1 - s) + corner(1, 1) * s) * t;
}

/**
 * The four weights add up to 1, so the sum stays within the noise's own range. It uses the seeds
 * from `seed` to `seed + 3`, which is why `meadow` moves on by 4 for each wash.
 */
const ragged = (x: number, y: number, cells: number, seed: number) =>
  noise(x, y, cells, seed) * 0.54 +
  noise(x, y, cells * 2 + 1, seed + 1) * 0.27 +
  noise(x, y, cells * 6 - 1, seed + 2) * 0.13 +
  noise(x, y, cells * 15, seed + 3) * 0.06;

const ramp = (from: number, to: number, value: number) => Math.max(0, Math.min(1, (value - from) / (to - from)));

const PAPER = [208, 204, 152];
/** Washes like those around the city, each of which dries with an edge. */
const WASHES = [
  { colour: [170, 188, 122], cells: 5, from: 0.38 },
  { colour: [146, 180, 138], cells: 6, from: 0.55 },
  { colour: [134, 162, 100], cells: 9, from: 0.57 },
  { colour: [214, 198, 146], cells: 7, from: 0.66 },
];

function meadow(x: number, y: number): number[] {
  let mixed = PAPER;
  for (const [i, { colour, cells, from }] of WASHES.entries()) {
    const wet = ragged(x, y, cells, 20 + 4 * i);
    // The narrow ramp makes the dried edge, the wide one the soft body. For the first wash, wet =
    // 0.38 gives a part of 0.17 and wet = 0.405 already 0.47. The most is 0.72, so what lies
    // beneath still shows through, and the order of the washes matters.
    const part = ramp(from, from + 0.025, wet) * 0.26 + ramp(from - 0.12, from + 0.2, wet) * 0.46;
    mixed = mixed.map((value, channel) => value + (colour[channel] - value) * part);
  }
  return [...mixed, 255];
}

/**
 * Computes the colours only on a coarse grid, slightly larger than the picture, and stretches that to the full size.
 */
function wash(g: Pen): void {
  // Spare cells on every side give the stretching real neighbours to blend with at the picture's
  // edges, where a seam would otherwise show. The picture is drawn shifted by the same rim, so
  // cell `rim` starts at 0.
  const rim = 2;
  const [columns, rows] = [COLUMNS + 2 * rim, ROWS + 2 * rim];
  const small = canvas(columns, rows);
  const pixels = small.getContext('2d').createImageData(columns, rows);
  for (let j = 0; j < rows; j++) {
    for (let i = 0; i < columns; i++)
      pixels.data.set(meadow((i - rim) / COLUMNS, (j - rim) / ROWS), (j * columns + i) * 4);
  }
  small.getContext('2d').putImageData(pixels, 0, 0);
  const [across, down] = [WIDTH / COLUMNS, HEIGHT / ROWS];
  g.drawImage(small, -rim * across, -rim * down, columns * across, rows * down);
}

/**
 * Six digits without opacity, because `cc` is appended when the heads are drawn.
 */
const FLOWERS = ['#fbf4e0', '#f3b1bd', '#f2d468'];

const ground: Draw = (g) => {
  wash(g);
  const roll = dice('world');
  /** What lies on an edge is drawn at the opposite one too. */
  const strew = (count: number, make: () => (x: number, y: number) => void) => {
    for (let i = 0; i < count; i++) {
      // `make` runs once per thing and does all its rolling there. The function it returns must
      // not roll, or the copies at opposite edges would differ.
      const [x, y, draw] = [roll() * WIDTH, roll() * HEIGHT, make()];
      // Anything strewn must reach less than 60 from its place. At x = 10 a second copy goes to
      // 2199, and near a corner there are four.
      for (const dx of x < 60 ? [0, WIDTH] : x > WIDTH - 60 ? [0, -WIDTH] : [0]) {
        for (const dy of y < 60 ? [0, HEIGHT] : y > HEIGHT - 60 ? [0, -HEIGHT] : [0]) draw(x + dx, y + dy);
      }
    }
  };
  const cluster = (count: number, r: number) => times(count, () => [(roll() * 2 - 1) * r, (roll() - 0.5) * r] as const);
  strew(9000, () => {
    const [colour, r] = [roll() < 0.5 ? '#4a5a2a12' : '#fffae61a', 1 + roll() * 3];
    return (x, y) => oval(g, x, y, r, r * 0.45, colour);
  });
  strew(420, () => {
    const [tufts, colour] = [cluster(3, 22), roll() < 0.6 ? '#5c7c4470' : '#7d944c88'];
    return (x, y) => {
      // Three blades per tuft: the middle one is 7 high, the outer two are 5 and lean outwards.
      const blades = tufts.flatMap(([dx, dy]) =>
        [-1, 0, 1].map((lean) => run(x + dx + lean, y + dy, x + dx + lean * 4, y + dy - 7 + 2 * Math.abs(lean))),
      );
      lines(g, blades, colour, 1.1);
    };
  });
  strew(70, () => {
    const [heads, colour] = [cluster(9, 26), FLOWERS[Math.floor(roll() * FLOWERS.length)]];
    return (x, y) => {
      for (const [dx, dy] of heads) oval(g, x + dx, y + dy, 1.8, 1.4, `${colour}cc`);
    };
  });
  strew(50, () => {
    const pebbles = cluster(3, 10);
    return (x, y) => {
      for (const [i, [dx, dy]] of pebbles.entries())
        oval(g, x + dx, y + dy, 2 + i, 1.4 + i / 2, '#bdbba6', '#4a4a3a44');
    };
  });
};

/**
 * The extra pixel each way repeats the first column and row, which is what overlapping copies
 * share.
 */
export default { addresses: [[/\/map\/warfareMap$/, () => [WIDTH + 1, HEIGHT + 1, ground]]] } satisfies Pictures;
