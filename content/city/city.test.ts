/*
 * Holds the drawn pictures against the tables and against each other. Building pictures are
 * rendered and compared with the size in their rows, and the tap areas of buildings and plots are
 * compared in pairs. Ground tiles are drawn twice, alone and inside a larger tile, and must agree.
 */
import { expect, test } from 'vitest';
import { rendered } from '../brush/canvas';
import { addressOf } from '../pictures/addresses';
import buildings from '../tables/building';
import plots from '../tables/plot';
import { groundAt } from './ground/ground';
import { PLOT } from './layout';

const fixed = Object.values(buildings).filter((row) => !row.isSplit);

test('a building has the size of its row, and none of it is cut off', () => {
  // Rows that share a picture are merged by the map, and the last of them gives the expected size.
  for (const { pic, w, h } of new Map(Object.values(buildings).map((row) => [row.pic, row])).values()) {
    const picture = rendered(addressOf(`assets/image/map/mapBuild/${pic}.png`));
    const { width, height } = picture;
    const { data } = picture.getContext('2d').getImageData(0, 0, width, height);
    const shows = (x: number, y: number) => data[(y * width + x) * 4 + 3] > 24;
    let cut = false;
    for (let x = 0; x < width; x++) cut ||= shows(x, 0) || shows(x, height - 1);
    for (let y = 0; y < height; y++) cut ||= shows(0, y) || shows(width - 1, y);
    expect({ pic, width, height, cut }).toEqual({ pic, width: w, height: h, cut: false });
  }
});

test("no building or plot takes more than a corner of another's taps", () => {
  const areas = [
    ...fixed.map(({ name, positionx = 0, positiony = 0, w = 0, h = 0 }) => ({
      name,
      x: positionx,
      y: positiony,
      w,
      h,
    })),
    ...Object.entries<{ pos: number[] }>(plots).map(([name, { pos }]) => ({ ...PLOT, name, x: pos[0], y: pos[1] })),
  ];
  const crowded = areas.flatMap((a) =>
    areas.flatMap((b) => {
      const across = Math.min(a.x + a.w, b.x + b.w) - Math.max(a.x, b.x);
      const down = Math.min(a.y + a.h, b.y + b.h) - Math.max(a.y, b.y);
      // Testing `across` as well keeps out pairs apart in both directions, whose product is
      // positive too. An area of 100 by 100 allows an overlap of 1200, so 40 by 31 fails.
      return a !== b && across > 0 && across * down > a.w * a.h * 0.12 ? [`${b.name} over ${a.name}`] : [];
    }),
  );
  expect(crowded).toEqual([]);
});

test.each([
  ['the wall', 1024, 1536],
  ['the mountains', 512, 512],
  ['the river', 3584, 2048],
])('tiles meet without a seam at %s', (_, x, y) => {
  const pixels = (left: number, top: number, side: number, from: number) =>
    rendered({ w: side, h: side, draw: groundAt(left, top) })
      .getContext('2d')
      .getImageData(from, from, 128, 128).data;
  const [alone, within] = [pixels(x, y, 128, 0), pixels(x - 128, y - 128, 384, 128)];
  // Counts single channel values, not pixels: fewer than 60 of the 65536 may differ by more than
  // 24.
  const differing = alone.filter((value, i) => Math.abs(value - within[i]) > 24);
  expect(differing.length).toBeLessThan(60);
});
