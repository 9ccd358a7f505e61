// Beyond the moat: water, roads, fields, villages, woods and mountains.
import { dice } from '../../brush/canvas';
import { at, dim, flat, group, inked, lines, oval, run, sized, spaced, type Thing, times, up } from '../kit/iso';
import { along, cottage, farSides, PLANK, pagoda, pavilion, railing, terrace } from '../kit/masonry';
import type { Plant } from '../kit/plants';
import { beast, crane, haystack, junk, logs, well } from '../kit/props';
import { TILES } from '../kit/roof';
import { bridge } from '../kit/works';
import { LANDS, type Point, RIVER_STREET_V, toGround } from '../layout';
import {
  BUILT,
  fromRoad,
  fromShore,
  fromTown,
  grid,
  ISLAND,
  inScene,
  isFree,
  MOAT_HALF,
  MOAT_WAY,
  near,
  PEAKS,
  PLOTS,
  POOLS,
  ROADS,
  SHRINE,
  TERRACES,
  VILLAGES,
} from './geography';
import { MASSIF, massif, mist, terraces } from './heights';
import { lying, type Mark, noise, pick, planted, ragged, stamp } from './marks';
import { HOMES, hidesAWalk } from './town';

function water(): Mark[] {
  // Radius 100 with `share` 0.84 and `grow` -14 gives 70. At the smallest share, 0.62, a pool of
  // radius below about 22.6 would get a negative radius.
  const pools = (grow: number, share: number, colour: string, down = 0) =>
    POOLS.map(([u, v, r]) =>
      lying([[u, v]], r + grow + 6, (g) => oval(g, u + down, v + down, r * share + grow, r * share + grow, colour)),
    );
  const moat = (half: number, colour: string, down = 0) =>
    lying(MOAT_WAY, 50, (g) => lines(g, [MOAT_WAY.map(([u, v]) => [u + down, v + down])], colour, half * 2));
  // Each layer goes over all pools before the next begins, so overlapping pools merge into one
  // stream without rims inside it. The banks and rims of pools and moat also come before the water
  // of either, which lets them open into each other where they meet.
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
  // A pool of radius 330 gets 4 ripples, while one of 70 gets one or none. Offsets reach 0.6 of
  // the radius along each axis, at most 0.85 of it in a straight line, so the places stay inside
  // the pool.
  const open = POOLS.flatMap(([u, v, r]) =>
    times(Math.floor(r / 80 + roll() * 0.6), (): Point => [u + (roll() - 0.5) * r * 1.2, v + (roll() - 0.5) * r * 1.2]),
  );
  const places = [...open, ...along(MOAT_WAY, 85).map(([u, v]): Point => [u + roll() * 12, v + roll() * 12])];
  return places
    .filter(([u, v]) => Math.hypot(u - ISLAND[0], v - ISLAND[1]) > 150)
    .map((place) => pick(waves, roll)(place));
}

/**
 * All roads are drawn at one width before the next narrower one, so no edge of one road crosses
 * another at a junction. The reach of 40 must stay above half the greatest width, 29.
 */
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

const CROPS = ['#b4c47e', '#a2bc7c', '#d6c87e', '#b0cab0', '#c4c888', '#bcc484', '#c9b888'];
/**
 * Both the size of a field's picture and the step of the grid that places fields. The field itself
 * is 94 wide, which leaves 10 between neighbours.
 */
const FIELD = 104;

const field = (colour: string, turn: number): Thing =>
  flat((g) => {
    const half = FIELD / 2 - 5;
    // The patch is square, so a quarter turn changes only the direction of its rows.
    g.rotate(turn);
    g.beginPath();
    g.roundRect(-half, -half, half * 2, half * 2, 9);
    inked(g, colour, '#ddd3a2', 7);
    inked(g, colour, '#6a704466', 1.4);
    const rows = spaced(9 - half, half - 9, 9).map((d) => run(8 - half, d, half - 8, d));
    // The two digits added are an alpha value, so `dim` has to return a colour of the form
    // #rrggbb.
    lines(g, rows, `${dim(colour, 0.3)}30`, 3.5);
    g.setLineDash([0.5, 5.5]);
    lines(g, rows, '#55783c88', 2.8);
  });

const CROPPED = CROPS.flatMap((colour) =>
  [0, Math.PI / 2].map((turn) => stamp([FIELD, FIELD / 2, FIELD, FIELD / 2], field(colour, turn))),
);

const HUTS = [
  group(railing(farSides(44, 40), PLANK, 12), at(-4, -10, cottage(28, 19, TILES.thatch)), at(30, 28, haystack)),
  group(cottage(19, 28, TILES.thatch), at(36, 10, sized(0.7, logs(14)))),
  group(at(0, -8, cottage(26, 18, TILES.brown)), at(-8, 34, well)),
].map((hut) => stamp([110, 110, 110, 56], hut));

const TUFTS = times(4, (i) =>
  stamp([24, 16, 24, 10], (g) => {
    const blades = run(-11, 0, 2, 4, 10, -2).flatMap(([x, y]) =>
      [-3, 0, 3].map((lean) => run(x, y, x + lean, y - 5 - i)),
    );
    // The tufts keep 3, 5, 7 and 9 blades, each tuft a little taller than the one before. Only the
    // last two go on to get flowers.
    lines(g, blades.slice(0, 3 + i * 2), '#5a744466');
    if (i < 2) return;
    for (const [x, y] of run(-6, -6, 6, -2, 14, -8)) oval(g, x, y, 1.6, 1.3, i > 2 ? '#fffaf0' : '#f0cf58');
  }),
);

/** The bare ground around a plot. While the plot's land is locked, nothing else is seen there. */
const clearing = (place: Point): Mark =>
  lying([place], 90, (g) => {
    g.beginPath();
    // The corners are given in ground coordinates of the whole city, as the pen is not moved to
    // the place here. The square reaches 68 to the back and 76 to the front, so it lies slightly
    // nearer the viewer than the plot.
    g.roundRect(place[0] - 68, place[1] - 68, 144, 144, 22);
    inked(g, '#d9c998', '#d9c99866', 14);
  });

/**
 * A plant named more than once is picked more often: three of the five entries in the third wood
 * are elms.
 */
const WOODS: readonly (readonly Plant[])[] = [
  ['pine', 'pine', 'camphor'],
  ['bamboo'],
  ['elm', 'camphor', 'elm', 'elm', 'ginkgo'],
  ['peach', 'peach', 'plum'],
  ['elm', 'camphor', 'pine'],
  ['maple', 'ginkgo', 'pine', 'camphor'],
];
const BY_THE_WATER: readonly Plant[] = ['willow', 'willow', 'willow', 'willow', 'peach'];
const LOW: readonly Plant[] = ['bush', 'bush', 'azalea', 'rocks'];

function growth(taken: readonly Point[]): Mark[] {
  const roll = dice('growth');
  const pictures = [...BUILT, ...PLOTS];
  return grid(56).flatMap(([gu, gv]) => {
    // The shift is at most 22 each way on a step of 56, so neighbouring places keep at least 12
    // between them along an axis. One `roll` serves the whole grid, and the final pick uses it
    // only for places that are kept, so a changed rule also alters the places that follow.
    const place: Point = [gu + roll() * 44 - 22, gv + roll() * 44 - 22];
    const [u, v] = place;
    const [chance, age] = [roll(), Math.floor(roll() * 3)];
    if (fromTown(place) < 14) return [];
    const shore = Math.min(fromShore(place), fromTown(place));
    if (shore < 14) {
      // Beyond this test lies a belt from 34 inside the water to 14 outside it. Lotus grows deeper
      // than 14, reeds and a few rocks nearer the shore.
      if (shore < -34 || chance > 0.5 || fromRoad(place) < 40 || near(BUILT, place, 190)) return [];
      return planted(shore < -14 ? 'lotus' : chance < 0.12 ? 'rocks' : 'reeds', age, place);
    }
    const share = shore < 70 ? 0.45 : ragged(u / 430 + 3, v / 430) > 0.53 ? 0.8 : 0.08;
    // The extra tenth is for low plants. In a wood, where the share is 0.8, a chance of 0.7 may
    // give a tree, 0.85 gives a low plant and 0.95 nothing.
    if (chance > share + 0.1 || !isFree(place, 16) || near(taken, place, 56)) return [];
    // Figures, plots and buildings are drawn over the ground, so a tree before them would end up behind them. Only low
    // plants grow there.
    const behind: Point = [u - 55, v - 55];
    const low = chance > share || hidesAWalk(place) || near(pictures, behind, 120) || fromRoad(behind) < 10;
    // Noise varies slowly over 520 units, so neighbours mostly share a wood. A value of 0.73 gives
    // 7, which wraps round to entry 1, the bamboo.
    const wood = WOODS[Math.floor(noise(u / 520, v / 520 + 40) * 10) % WOODS.length];
    return planted(pick(low ? LOW : shore < 70 ? BY_THE_WATER : wood, roll), age, place);
  });
}

function mountains(): Mark[] {
  const roll = dice('mist');
  // Three shapes are made for each size and used in turn. The choice compares with exactly 1, so a
  // peak of any other size is drawn with the 0.8 shapes. The veil is placed at least 2 below the
  // foot of its peak, so that it sorts in front of it.
  const [large, small] = [1, 0.8].map((size) => times(3, (i) => stamp(MASSIF, massif(i + size * 10), size)));
  const veil = stamp([400, 80, 400, 80], mist);
  return PEAKS.flatMap(({ size, foot: [x, y] }, i) => [
    (size === 1 ? large : small)[i % 3](toGround([x, y])),
    veil(toGround([x + roll() * 240 - 120, y + 2 + roll() * 24])),
  ]);
}

function landmarks(): Mark[] {
  const TALL = [150, 300, 150, 70] as const;
  // The depth of a hill is set 130 back from its place, so that what stands on its slope is sorted
  // after it. The hut or peach at 72 back would otherwise vanish behind the hill.
  const hills = times(3, (i) => stamp([410, 230, 410, 210], terraces(i)));
  return [
    ...TERRACES.flatMap(([u, v], i) => [
      { ...hills[i % 3]([u, v]), depth: (u + v) / 2 - 130 },
      i % 2 ? HUTS[1]([u - 72, v - 72]) : planted('peach', 1, [u - 72, v - 72]),
    ]),
    stamp([230, 150, 230, 130], bridge('u', 180, 26, 46, 3))([3850, RIVER_STREET_V]),
    stamp(TALL, group(terrace(50, 50, 10), up(10, pagoda(34, 5, TILES.slate))))(SHRINE),
    stamp(TALL, pavilion(24, TILES.red))(ISLAND),
    planted('willow', 2, [ISLAND[0] - 50, ISLAND[1] + 60]),
    planted('peach', 1, [ISLAND[0] + 40, ISLAND[1] - 60]),
    ...inScene(3980, 3140, 4620, 3290).map(stamp([80, 130, 80, 50], junk(true), 0.85)),
    ...inScene(4220, 3230, 4450, 3160).map(stamp([34, 54, 30, 12], crane, 0.85)),
  ];
}

/**
 * The two lists are treated differently by the ground: `lying` keeps its order, so roads cover
 * fields and water covers roads, while `standing` is sorted by depth. Homes are chosen first, then
 * fields around them, then pastures clear of both, and growth gets what remains.
 */
export function country(): { lying: Mark[]; standing: Mark[] } {
  const roll = dice('country');
  const homes = VILLAGES.flatMap(([u, v]) =>
    run(0, 0, -115, 10, 110, -15, 10, 115, -10, -115, 120, 105, -120, -105, -105, 125).map(
      ([du, dv]): Point => [u + du + roll() * 20, v + dv + roll() * 20],
    ),
  ).filter((place) => isFree(place, 36) && roll() < 0.8);
  const farms = [...LANDS.map(({ middle }) => middle), ...VILLAGES];
  // The reach around a farm or village swings with the noise, from 130 up to about 610, which
  // gives the farmland a ragged outline instead of a square one.
  const fields = grid(FIELD).filter(
    (place) =>
      near(farms, place, 130 + 480 * noise(place[0] / 260, place[1] / 260)) &&
      !near(homes, place, 96) &&
      isFree(place, 50),
  );
  const taken = [...homes, ...fields];
  const pastures = grid(470).filter((place) => isFree(place, 30) && !near(taken, place, 80));
  return {
    lying: [
      ...grid(70).map(([u, v]) => pick(TUFTS, roll)([u + roll() * 60, v + roll() * 60])),
      ...PLOTS.map(clearing),
      ...fields.map((place) => pick(CROPPED, roll)(place)),
      ...homes.map((place) => lying([place], 80, (g) => oval(g, ...place, 74, 74, '#dccb9a99'))),
      ...roads(),
      ...water(),
      ...ripples(),
    ],
    standing: [
      ...growth([...taken, ...pastures]),
      ...homes.map((place) => pick([...HUTS, ...HUTS, ...HOMES], roll)(place)),
      ...pastures.map(stamp([34, 54, 30, 12], beast('#c98a48', true), 0.85)),
      ...mountains(),
      ...landmarks(),
    ],
  };
}
