// The two great rivers and the sea, which the ground and the minimap both show.
import { MAP_HEIGHT, MAP_WIDTH } from '#pvp/zhengba/data/constants';
import { run, spaced } from '../../city/kit/iso';
import type { Point } from '../../city/layout';

/** Cuts the corners of a way until it is a curve. */
export function smoothed(way: readonly Point[], rounds = 3): readonly Point[] {
  if (!rounds) return way;
  // Replaces the corners by points at a quarter and three quarters of each stretch: (0, 0) to
  // (100, 40) gives (25, 10) and (75, 30). As slice drops the first point, way[at] is the start of
  // the stretch.
  const cut = way
    .slice(1)
    .flatMap(([x, y], at) =>
      [0.25, 0.75].map((t): Point => [way[at][0] + (x - way[at][0]) * t, way[at][1] + (y - way[at][1]) * t]),
    );
  // Both ends are kept, so a round doubles the number of points.
  return smoothed([way[0], ...cut, way[way.length - 1]], rounds - 1);
}

export const RIVERS = [
  run(
    -60,
    2250,
    450,
    1980,
    1050,
    2110,
    1420,
    1820,
    1750,
    1560,
    2100,
    1850,
    2500,
    2070,
    2880,
    2220,
    3250,
    2410,
    3650,
    2170,
    4050,
    2020,
    4450,
    2080,
    4900,
    1900,
  ),
  run(
    -60,
    4900,
    400,
    4720,
    900,
    4780,
    1330,
    4920,
    1700,
    5100,
    2080,
    4880,
    2230,
    4480,
    2600,
    4420,
    2950,
    4290,
    3340,
    4160,
    3780,
    4400,
    4160,
    4630,
    4900,
    4520,
  ),
].map((way) => smoothed(way));

/**
 * Stays between 4555 and 4825, so the rivers, which end at x 4900, always reach the sea.
 */
export const shoreAt = (y: number): number => 4690 + 90 * Math.sin(y / 420) + 45 * Math.sin(y / 150 + 2);

/**
 * Goes down the shore and back up outside the map's right edge, which closes the shape out of
 * sight.
 */
export const SEA: readonly Point[] = [
  ...spaced(-60, MAP_HEIGHT + 60, 20).map((y): Point => [shoreAt(y), y]),
  ...run(MAP_WIDTH + 200, MAP_HEIGHT + 60, MAP_WIDTH + 200, -60),
];
