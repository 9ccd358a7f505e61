// Beyond the moat: water, roads, fields, villages, woods and mountains.
import { dice, type Pen } from '../../brush/canvas';
import { at, dim, group, inked, lines, oval, run, sized, spaced, times, up } from '../kit/iso';
import { along, cottage, farSides, PLANK, pagoda, pavilion, railing, terrace } from '../kit/masonry';
import type { Plant } from '../kit/plants';
import { beast, crane, haystack, junk, logs, well } from '../kit/props';
import { TILES } from '../kit/roof';
import { bridge } from '../kit/works';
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
import { MASSIF, massif, mist, terraces } from './heights';
import { distanceTo, lying, type Mark, noise, pick, planted, ragged, stamp } from './marks';
import { HOMES, hidesAWalk } from './town';

const { u0, u1, v0, v1 } = TOWN;
const inScene = (...xy: number[]) => run(...xy).map(toGround);

/** Water is a chain of pools: u, v and the radius. */
type Pool = readonly [number, number, number];

function flowing(through: readonly (readonly [number, number, number])[]): Pool[] {
  const knots = through.map(([x, y, r]) => [...toGround([x, y]), r]);
  return knots.slice(1).flatMap((to, i) => {
    const [before, from, after] = [knots[Math.max(0, i - 1)], knots[i], knots[i + 2] ?? to];
    return spaced(0, 1, 34 / Math.hypot(to[0] - from[0], to[1] - from[1])).map((t): Pool => {
      const [u, v, r] = from.map((p, k) => {
        const [out, into] = [(to[k] - before[k]) / 2, (after[k] - p) / 2];
        return p + out * t + (3 * (to[k] - p) - 2 * out - into) * t * t + (2 * (p - to[k]) + out + into) * t ** 3;
      });
      return [u, v, r * (0.92 + 0.2 * noise(u / 130, v / 130))];
    });
  });
}

const POOLS = [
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
const MOAT_WAY = run(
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
const MOAT_HALF = 32;
const ISLAND = toGround([4330, 3150]);

/** Below 0 in the water. */
const fromShore = ([u, v]: Point) =>
  POOLS.reduce((least, [pu, pv, r]) => Math.min(least, Math.sqrt((u - pu) ** 2 + (v - pv) ** 2) - r), 1e9);
const fromTown = ([u, v]: Point) => Math.max(u0 - u, u - u1, v0 - v, v - v1) - MOAT - MOAT_HALF;

/** Cuts the corners, twice. */
const eased = (way: readonly Point[], rounds = 2): readonly Point[] =>
  rounds
    ? eased(
        [
          way[0],
          ...way.slice(1).flatMap(([u, v], i) => {
            const [fu, fv] = way[i];
            const cut = Math.min(0.25, (rounds * 30) / Math.hypot(u - fu, v - fv));
            return [cut, 1 - cut].map((t): Point => [fu + (u - fu) * t, fv + (v - fv) * t]);
          }),
          way[way.length - 1],
        ],
        rounds - 1,
      )
    : way;

const ROADS = [
  run(AVENUE_U, v1, AVENUE_U, 1700),
  run(FIELD_STREET_U, v1, FIELD_STREET_U, 2300, 2700, 2400, 3250, 2250),
  run(FIELD_STREET_U, 1240, 3570, 1240, 3570, RIVER_STREET_V),
  run(3250, 1240, 3250, 2230, 3500, 2260, 3500, 3050, 3900, 3200),
  run(3250, 2230, 3650, 2100, 3900, 1880, 4200, 1900, 4200, 2800, 4500, 3000),
  run(u1, RIVER_STREET_V, 4250, RIVER_STREET_V, 4500, 60, 4600, -350, 5000, -520, 5400, -300),
  run(4250, RIVER_STREET_V, 4450, 560, 4560, 1000),
].map((way) => eased(way));
const fromRoad = (place: Point) => Math.min(...ROADS.map((way) => distanceTo(way, place))) - 22;

const VILLAGES = inScene(4480, 2240, 330, 1740, 3640, 2720, 3640, 860, 1480, 3660, 3850, 3720);
const TERRACES = inScene(3020, 640, 4330, 1010, 5000, 1900, 4380, 2600, 330, 2760, 2180, 2800, 960, 3720, 3560, 3960);
const SHRINE = toGround([3900, 2440]);
const PLOTS = LANDS.flatMap(({ plots }) => plots);

/** The feet of the mountains, and their sizes. */
const RANGES: readonly (readonly [way: readonly Point[], size: number])[] = [
  [run(-60, 230, 1100, 130, 2300, 130, 3400, 180, 5700, 230), 0.8],
  [run(60, 520, 520, 440, 960, 300), 1],
  [run(40, 790, 330, 660), 0.8],
  [run(2480, 330, 3500, 480, 4300, 560, 5000, 640, 5600, 620), 1],
  [run(5000, 1000, 5300, 900), 0.8],
  [run(5620, 1750, 5520, 2400, 5480, 3200, 5350, 3900), 1],
  [run(5150, 2850, 4950, 3850, 4450, 4100), 0.8],
  [run(-80, 3300, 100, 3900, 500, 4250), 1],
  [run(0, 4660, 1250, 4560), 1],
  [run(2750, 4680, 3700, 4600, 4700, 4520, 5600, 4500), 1],
];

function water(): Mark[] {
  const pools = (grow: number, share: number, colour: string, down = 0) =>
    POOLS.map(([u, v, r]) =>
      lying([[u, v]], r + grow + 6, (g) => oval(g, u + down, v + down, r * share + grow, r * share + grow, colour)),
    );
  const moat = (half: number, colour: string, down = 0) =>
    lying(MOAT_WAY, 50, (g) => lines(g, [MOAT_WAY.map(([u, v]) => [u + down, v + down])], colour, half * 2));
  return [
    ...pools(20, 1, '#d9d0a2'),
    moat(MOAT_HALF + 7, '#77705a'),
    moat(MOAT_HALF + 6, '#ddd5bb'),
    moat(MOAT_HALF, '#7d8270'),
    ...pools(3, 1, '#7f8a68'),
    ...pools(-2, 1, '#a9cbb8', 2),
    moat(MOAT_HALF - 4, '#6fa39e', 4),
    moat(MOAT_HALF - 14, '#7fb2aa', 8),
    ...pools(-10, 0.96, '#95c0b2', 2),
    ...pools(-14, 0.84, '#86b6ad'),
    ...pools(-14, 0.62, '#7aada9'),
    lying([ISLAND], 130, (g) => {
      for (const [r, colour] of [
        [122, '#a9cbb8'],
        [108, '#d9d0a2'],
        [94, '#a9ba7e'],
      ] as const) {
        for (const [du, dv] of run(0, 0, -30, 40, 30, -30))
          oval(g, ISLAND[0] + du, ISLAND[1] + dv, r - 20, r - 20, colour);
      }
    }),
  ];
}

function ripples(): Mark[] {
  const roll = dice('ripples');
  const waves = [0, 1, 2].map((i) =>
    stamp([30, 8, 40, 12], (g) => {
      const wave = (x: number, y: number, length: number) =>
        spaced(0, length, 2).map((d): Point => [x + d, y + Math.sin(d / 3.2) * 1.1]);
      lines(g, [wave(-14, 0, 14 + i * 8)], '#f2f8e8b0', 1.2);
      lines(g, [wave(-5, 4, 10 + i * 6)], '#4a7f8055', 1.1);
    }),
  );
  const open = POOLS.flatMap(([u, v, r]) =>
    times(Math.round(r / 80), (): Point => [u + (roll() - 0.5) * r * 1.2, v + (roll() - 0.5) * r * 1.2]),
  );
  const places = [...open, ...along(MOAT_WAY, 85).map(([u, v]): Point => [u + roll() * 12, v + roll() * 12])];
  return places
    .filter(([u, v]) => Math.hypot(u - ISLAND[0], v - ISLAND[1]) > 150)
    .map((place) => pick(waves, roll)(place));
}

const roads = (): Mark[] =>
  (
    [
      [58, '#b9ad7a44'],
      [46, '#bfab7a'],
      [42, '#e0cfa0'],
      [20, '#d3bf8c'],
      [13, '#e4d5a8'],
    ] as const
  ).flatMap(([width, colour]) => ROADS.map((way) => lying(way, 40, (g) => lines(g, [way], colour, width))));

const CROPS = ['#b4c47e', '#a2bc7c', '#d6c87e', '#b0cab0', '#c4c888', '#c9b888'];
const FIELD = 104;

function field(g: Pen, [u, v]: Point, colour: string, turned: boolean): void {
  const half = FIELD / 2 - 5;
  g.translate(u, v);
  if (turned) g.rotate(Math.PI / 2);
  g.beginPath();
  g.roundRect(-half, -half, half * 2, half * 2, 9);
  inked(g, colour, '#ddd3a2', 7);
  inked(g, colour, '#6a704466', 1.4);
  const rows = spaced(9 - half, half - 9, 9).map((d) => run(8 - half, d, half - 8, d));
  lines(g, rows, `${dim(colour, 0.3)}30`, 3.5);
  g.setLineDash([0.5, 5.5]);
  lines(g, rows, '#55783c88', 2.8);
}

const near = (places: readonly Point[], [u, v]: Point, far: number) =>
  places.some(([pu, pv]) => Math.max(Math.abs(pu - u), Math.abs(pv - v)) < far);

/** Everything outside the town: what lies, what stands, and the mist over both. */
export function country(): { lying: Mark[]; standing: Mark[]; mists: Mark[] } {
  const roll = dice('country');
  const massifs = [1, 0.8].map((size) => times(3, (i) => stamp(MASSIF, massif(i + size * 10), size)));
  const peaks = RANGES.flatMap(([way, size]) =>
    along(way, 430 * size)
      .filter((place, i, all) => !i || place[0] !== all[i - 1][0])
      .map(([x, y]) => ({ size, foot: [x + roll() * 60 - 30, y + roll() * 70 - 35] as Point })),
  );
  const inMountains = (place: Point) => {
    const [x, y] = toScene(place);
    return peaks.some(
      ({ size, foot }) => Math.abs(x - foot[0]) < 370 * size && y < foot[1] + 50 && y > foot[1] - 200 * size,
    );
  };
  const sites = Object.values(SITES).map(({ at }) => at);
  const isFree = (place: Point, room: number) =>
    fromTown(place) > room &&
    !near(sites, place, 120 + room) &&
    !near(PLOTS, place, 64 + room) &&
    !near([SHRINE], place, 70 + room) &&
    TERRACES.every(([u, v]) => Math.hypot(u - place[0], v - place[1]) > 225 + room) &&
    !inMountains(place) &&
    fromRoad(place) > room &&
    fromShore(place) > room + 10;

  const huts = [
    group(railing(farSides(44, 40), PLANK, 12), at(-4, -10, cottage(28, 19, TILES.thatch)), at(30, 28, haystack)),
    group(cottage(19, 28, TILES.thatch), at(36, 10, sized(0.7, logs(14)))),
    group(at(0, -8, cottage(26, 18, TILES.brown)), at(-8, 34, well)),
  ].map((hut) => stamp([110, 110, 110, 56], hut));
  const homes = VILLAGES.flatMap(([u, v]) =>
    run(0, 0, -115, 10, 110, -15, 10, 115, -10, -115, 120, 105, -120, -105, -105, 125).map(
      ([du, dv]): Point => [u + du + roll() * 20, v + dv + roll() * 20],
    ),
  ).filter((place) => isFree(place, 36));

  const farms = [...LANDS.map(({ middle }) => middle), ...VILLAGES, toGround([2200, 2380])];
  const grid = (step: number) =>
    spaced(0, 7500, step)
      .flatMap((u) => spaced(-2900, 4700, step).map((v): Point => [u, v]))
      .filter((place) => {
        const [x, y] = toScene(place);
        return x > -80 && y > -20 && x < MAP.width + 80 && y < MAP.height + 120;
      });
  const fields = grid(FIELD).filter(
    (place) =>
      near(farms, place, 200 + 480 * noise(place[0] / 260, place[1] / 260)) &&
      !near(homes, place, 96) &&
      isFree(place, 50),
  );

  // A plot's or a building's picture lies over the ground, so no crown may reach up into it.
  const pictures = [...sites, ...PLOTS];
  const growth: Mark[] = [];
  const WOODS: readonly (readonly Plant[])[] = [
    ['pine', 'pine', 'camphor'],
    ['bamboo'],
    ['elm', 'camphor', 'elm', 'ginkgo'],
    ['peach', 'peach', 'plum'],
    ['maple', 'ginkgo', 'pine'],
  ];
  for (const [gu, gv] of grid(56)) {
    const place: Point = [gu + roll() * 44 - 22, gv + roll() * 44 - 22];
    const [u, v] = place;
    const [chance, age] = [roll(), Math.floor(roll() * 3)];
    const wooded = ragged(u / 430 + 3, v / 430);
    const shore = Math.min(fromShore(place), fromTown(place));
    if (
      shore < 14 &&
      shore > -34 &&
      fromTown(place) > 14 &&
      chance < 0.4 &&
      fromRoad(place) > 40 &&
      !near(sites, place, 190)
    ) {
      growth.push(planted(shore < -14 ? 'lotus' : chance < 0.1 ? 'rocks' : 'reeds', age, place));
    }
    const share = shore < 70 ? 0.42 : wooded > 0.55 ? 0.8 : 0.07;
    if (chance > share + 0.1 || near(fields, place, 56) || near(homes, place, 56) || !isFree(place, 16)) continue;
    const low = chance > share || hidesAWalk(place) || near(pictures, [u - 60, v - 60], 120);
    const wood = WOODS[Math.floor(noise(u / 520, v / 520 + 40) * 9) % WOODS.length];
    const kinds: readonly Plant[] = low
      ? ['bush', 'bush', 'azalea', 'rocks']
      : shore < 70
        ? ['willow', 'willow', 'willow', 'peach']
        : wood;
    growth.push(planted(pick(kinds, roll), age, place));
  }

  const tufts = times(4, (i) =>
    stamp([24, 16, 24, 10], (g) => {
      const blades = run(-11, 0, 2, 4, 10, -2).flatMap(([x, y]) =>
        [-3, 0, 3].map((lean) => run(x, y, x + lean, y - 5 - ((x + i) & 3))),
      );
      lines(g, blades.slice(0, 3 + i * 2), '#5a744466');
      if (i > 1)
        for (const [x, y] of run(-6, -6, 6, -2, 14, -8)) oval(g, x, y, 1.6, 1.3, i > 2 ? '#fffaf0' : '#f0cf58');
    }),
  );
  const TALL = [150, 300, 150, 70] as const;
  const boat = stamp([80, 130, 80, 50], junk(true), 0.85);
  const hills = times(2, (i) => stamp([410, 230, 410, 210], terraces(i)));
  const [deer, bird] = [beast('#c98a48', true), crane].map((animal) => stamp([34, 54, 30, 12], animal, 0.85));
  const veil = stamp([400, 80, 400, 80], mist);
  return {
    lying: [
      ...grid(70).map(([u, v]) => pick(tufts, roll)([u + roll() * 60, v + roll() * 60])),
      ...PLOTS.map((place) =>
        lying([place], 90, (g) => {
          g.beginPath();
          g.roundRect(place[0] - 68, place[1] - 68, 144, 144, 22);
          inked(g, '#d9c998', '#d9c99866', 14);
        }),
      ),
      ...fields.map((place) => {
        const [colour, turned] = [pick(CROPS, roll), roll() < 0.5];
        return lying([place], FIELD / 2 + 2, (g) => field(g, place, colour, turned));
      }),
      ...homes.map((place) => lying([place], 80, (g) => oval(g, ...place, 74, 74, '#dccb9a99'))),
      ...roads(),
      ...water(),
      ...ripples(),
    ],
    standing: [
      ...growth,
      ...homes.map((place) => pick([...huts, ...huts, ...HOMES], roll)(place)),
      ...peaks.map(({ size, foot }, i) => massifs[size === 1 ? 0 : 1][i % 3](toGround(foot))),
      ...TERRACES.flatMap(([u, v], i) => [
        { ...hills[i % 2]([u, v]), depth: (u + v) / 2 - 130 },
        i % 2 ? huts[1]([u - 72, v - 72]) : planted('peach', 1, [u - 72, v - 72]),
      ]),
      stamp([230, 150, 230, 130], bridge('u', 180, 26, 46, 3))([3850, RIVER_STREET_V]),
      stamp(TALL, group(terrace(50, 50, 10), up(10, pagoda(34, 5, TILES.slate))))(SHRINE),
      stamp(TALL, pavilion(24, TILES.red))(ISLAND),
      planted('willow', 2, [ISLAND[0] - 50, ISLAND[1] + 60]),
      planted('peach', 1, [ISLAND[0] + 40, ISLAND[1] - 60]),
      ...inScene(3980, 3140, 4620, 3290).map(boat),
      ...inScene(4220, 3230, 4450, 3160).map(bird),
      ...grid(610)
        .filter((place) => isFree(place, 30) && !near(fields, place, 80) && !near(homes, place, 80))
        .map(deer),
    ],
    mists: peaks.map(({ foot: [x, y] }) => veil(toGround([x + roll() * 240 - 120, y - 10 - roll() * 70]))),
  };
}
