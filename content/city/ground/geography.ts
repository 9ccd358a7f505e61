// The shape of the land beyond the moat, and the places there that are still free.
import { dice } from '../../brush/canvas';
import { run, spaced } from '../kit/iso';
import { along } from '../kit/masonry';
import {
  AVENUE_U,
  FIELD_STREET_U,
  LANDS,
  MAP,
  MOAT,
  type Point,
  RIVER,
  RIVER_STREET_V,
  SITES,
  TOWN,
  toGround,
  toScene,
} from '../layout';
import { distanceTo, noise } from './marks';

const { u0, u1, v0, v1 } = TOWN;
export const inScene = (...xy: number[]) => run(...xy).map(toGround);

/** Water is a chain of pools: u, v and the radius. */
type Pool = readonly [number, number, number];

/**
 * Turns a few knots, given in scene coordinates with a radius, into a dense chain of overlapping
 * pools. Drawing the water and measuring the distance to the shore both use the resulting chain,
 * so they agree.
 */
function flowing(through: readonly (readonly [number, number, number])[]): Pool[] {
  const knots = through.map(([x, y, r]) => [...toGround([x, y]), r]);
  return knots.slice(1).flatMap((to, i) => {
    const [before, from, after] = [knots[Math.max(0, i - 1)], knots[i], knots[i + 2] ?? to];
    // The step is a quarter of the starting radius, at most 34, as a part of the knots' distance.
    // Radius 80 gives 20, so knots 200 apart get a step of 0.1.
    return spaced(0, 1, Math.min(34, from[2] / 4) / Math.hypot(to[0] - from[0], to[1] - from[1])).map((t): Pool => {
      const [u, v, r] = from.map((p, k) => {
        // Slopes at the two ends, each half the difference between the neighbouring knots.
        // Adjoining stretches share the slope at their common knot, so the river bends without a
        // kink. The radius runs through the same curve as u and v.
        const [out, into] = [(to[k] - before[k]) / 2, (after[k] - p) / 2];
        return p + out * t + (3 * (to[k] - p) - 2 * out - into) * t * t + (2 * (p - to[k]) + out + into) * t ** 3;
      });
      return [u, v, r * (0.92 + 0.2 * noise(u / 130, v / 130))];
    });
  });
}

export const POOLS = [
  ...flowing(RIVER),
  ...flowing([
    [3020, 3250, 80],
    [3500, 3230, 70],
    [3900, 3120, 210],
    [4350, 3130, 330],
    [4650, 3320, 200],
  ]),
  ...flowing([
    [3850, 1300, 34],
    [4060, 1400, 38],
    [4180, 1560, 42],
    [4300, 1690, 50],
  ]),
];
export const MOAT_WAY = run(
  u0 - MOAT,
  v0 - MOAT,
  u1 + MOAT,
  v0 - MOAT,
  u1 + MOAT,
  v1 + MOAT,
  u0 - MOAT,
  v1 + MOAT,
  u0 - MOAT,
  v0 - MOAT,
);
export const MOAT_HALF = 32;
export const ISLAND = toGround([4330, 3150]);

/** The distance to the nearest shore; negative in the water. */
export function fromShore([u, v]: Point): number {
  let least = Number.POSITIVE_INFINITY;
  // The nearest shore is that of the pool with the least difference: 50 from the centre of a pool
  // of radius 80 gives -30.
  for (const pool of POOLS) least = Math.min(least, Math.sqrt((u - pool[0]) ** 2 + (v - pool[1]) ** 2) - pool[2]);
  return least;
}

/**
 * Measured from the outer edge of the moat, and negative in the moat and the town. Off a corner it
 * is the larger of the two axis distances, not the diagonal.
 */
export const fromTown = ([u, v]: Point) => Math.max(u0 - u, u - u1, v0 - v, v - v1) - MOAT - MOAT_HALF;

/** Rounds a way by cutting its corners off, twice unless told otherwise. */
const eased = (way: readonly Point[], rounds = 2): readonly Point[] =>
  rounds
    ? eased(
        [
          way[0],
          ...way.slice(1).flatMap(([u, v], i) => {
            const [fu, fv] = way[i];
            // Cuts 60 units off each end of a stretch in the first round and 30 in the second, but
            // never more than a quarter. A stretch of 400 gets a cut of 0.15 and points at 60 and
            // 340.
            const cut = Math.min(0.25, (rounds * 30) / Math.hypot(u - fu, v - fv));
            return [cut, 1 - cut].map((t): Point => [fu + (u - fu) * t, fv + (v - fv) * t]);
          }),
          way[way.length - 1],
        ],
        rounds - 1,
      )
    : way;

export const ROADS = [
  run(AVENUE_U, v1, AVENUE_U, 1700),
  run(FIELD_STREET_U, v1, FIELD_STREET_U, 2300, 2700, 2400, 3250, 2250),
  run(FIELD_STREET_U, 1240, 3570, 1240, 3570, RIVER_STREET_V),
  run(3250, 1240, 3250, 2230, 3500, 2260, 3500, 3050, 3900, 3200),
  run(3250, 2230, 3650, 2100, 3900, 1880, 4200, 1900, 4200, 2800, 4500, 3000),
  run(u1, RIVER_STREET_V, 4250, RIVER_STREET_V, 4500, 60, 4600, -350, 5000, -520, 5400, -300),
  run(4250, RIVER_STREET_V, 4450, 560, 4560, 1000),
].map((way) => eased(way));
/**
 * The 22 is about half the width at which roads are drawn, so 0 lies near the edge of the road.
 * Change the two together.
 */
export const fromRoad = (place: Point) => Math.min(...ROADS.map((way) => distanceTo(way, place))) - 22;

export const VILLAGES = inScene(4480, 2240, 330, 1740, 3640, 2720, 3640, 860, 2200, 2660, 1480, 3660, 3950, 3700);
export const TERRACES = inScene(3020, 640, 4330, 1010, 5000, 1900, 4380, 2600, 330, 2760, 960, 3720, 3480, 4020);
export const SHRINE = toGround([3900, 2440]);
export const PLOTS = LANDS.flatMap(({ plots }) => plots);

/** The feet of the mountains, and their sizes. */
const RANGES: readonly (readonly [way: readonly Point[], size: number])[] = [
  [run(-60, 230, 1100, 130, 2300, 130, 3400, 180, 5700, 230), 0.8],
  [run(60, 520, 520, 440, 960, 320, 1290, 270), 1],
  [run(40, 790, 330, 660), 0.8],
  [run(2480, 330, 3500, 480, 4300, 560, 5000, 640, 5600, 620), 1],
  [run(5000, 1000, 5300, 900), 0.8],
  [run(5620, 1750, 5520, 2400, 5480, 3200, 5350, 3900), 1],
  [run(5150, 2850, 4950, 3850, 4450, 4100), 0.8],
  [run(-80, 3300, 100, 3900, 500, 4250), 1],
  [run(0, 4660, 1250, 4560), 1],
  [run(2750, 4680, 3700, 4600, 4700, 4520, 5600, 4500), 1],
];

/**
 * Rolled once when the module loads, so the mountains drawn and the land kept free for them use
 * the same peaks.
 */
const chance = dice('peaks');
export const PEAKS = RANGES.flatMap(([way, size]) =>
  along(way, 430 * size)
    .filter((place, i, all) => !i || place[0] !== all[i - 1][0])
    .map(([x, y]) => ({ size, foot: [x + chance() * 60 - 30, y + chance() * 70 - 35] as Point })),
);

function inMountains(place: Point): boolean {
  const [x, y] = toScene(place);
  // A peak of size 1 blocks 370 to each side, 330 up the picture and 70 below its foot. The part
  // below does not shrink with the size.
  return PEAKS.some(
    ({ size, foot }) => Math.abs(x - foot[0]) < 370 * size && y < foot[1] + 70 && y > foot[1] - 330 * size,
  );
}

export const BUILT = Object.values(SITES).map(({ at }) => at);

/**
 * Compares each axis on its own, so the area is a square: a place 100 off in both u and v is near
 * for 120, though 141 away.
 */
export const near = (places: readonly Point[], [u, v]: Point, far: number) =>
  places.some((place) => Math.abs(place[0] - u) < far && Math.abs(place[1] - v) < far);

/** Whether there is open land for `room` around the place. */
export const isFree = (place: Point, room: number) =>
  fromTown(place) > room &&
  !near(BUILT, place, 120 + room) &&
  !near(PLOTS, place, 64 + room) &&
  !near([SHRINE], place, 70 + room) &&
  !near(TERRACES, place, 205 + room) &&
  !inMountains(place) &&
  fromRoad(place) > room &&
  fromShore(place) > room + 10;

/** Places all over the map, `step` apart. */
export function grid(step: number): Point[] {
  const places: Point[] = [];
  for (let u = 0; u < MAP.height + MAP.width / 2; u += step) {
    for (let v = -MAP.width / 2; v < MAP.height; v += step) {
      const [x, y] = toScene([u, v]);
      // The loops cover a square of ground larger than the map, and this drops its corners. The
      // margin is widest at the bottom, where things standing below the edge still reach up into
      // view.
      if (x > -80 && y > -20 && x < MAP.width + 80 && y < MAP.height + 120) places.push([u, v]);
    }
  }
  return places;
}
