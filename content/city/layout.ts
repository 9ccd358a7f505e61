// Where everything of the city is. The ground and the tables both read it, so buildings stand on their yards.
// Places on the ground are (u, v): u runs down to the right, v down to the left, two pixels across for one down.

import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { GROUND_HEIGHT, GROUND_WIDTH } from '#maincity/ground/mapSize';

export type Point = readonly [number, number];

export const MAP = { width: GROUND_WIDTH, height: GROUND_HEIGHT };

export const toScene = ([u, v]: Point): Point => [u - v, (u + v) / 2];
export const toGround = ([x, y]: Point): Point => [y + x / 2, y - x / 2];

/** The middle lines of the town's four walls. */
export const TOWN = { u0: 1190, u1: 3130, v0: -530, v1: 1020 };
export const WALL = { half: 17, height: 54 };
/** How far outside the walls the moat's middle runs. */
export const MOAT = 96;
/** From one block's middle to the next, and from a block's middle to its kerb. */
export const BLOCK = { pitch: 360, half: 148 };

export const block = (i: number, j: number): Point => [1460 + i * BLOCK.pitch, 60 + j * BLOCK.pitch];

/** The avenue leads from the palace to the gatehouse; the two streets end at the lesser gates. */
export const AVENUE_U = 1460;
export const FIELD_STREET_U = 2360;
export const RIVER_STREET_V = 240;

export type Floor = 'stone' | 'sand' | 'lawn';

export interface Site {
  readonly at: Point;
  /** How far the picture reaches from `at`: left, up, right, down. */
  readonly reach: readonly [number, number, number, number];
  /** Where the name plate lies, counted from `at`. */
  readonly plate: Point;
  /** The ground that is seen until the building stands. */
  readonly floor?: Floor;
}

const site = (at: Point, reach: Site['reach'], floor?: Floor, plate: Point = [92, 52]): Site => ({
  at,
  reach,
  floor,
  plate,
});

export const SITES: Readonly<Record<number, Site>> = {
  [Id.MAINCITY]: site([1445, 45], [242, 278, 242, 122], 'stone', [128, 62]),
  [Id.ALTAR]: site(block(0, -1), [140, 178, 158, 74], 'stone'),
  [Id.SCIENCE]: site(block(1, 0), [186, 188, 186, 94], 'stone'),
  [Id.HEROPUB]: site(block(1, 1), [170, 214, 174, 86], 'stone'),
  [Id.STORE]: site(block(1, 2), [156, 180, 162, 84], 'sand'),
  [Id.BEAUTYHOME]: site(block(1, -1), [184, 194, 184, 88], 'lawn'),
  [Id.FORGE]: site(block(2, 0), [206, 188, 212, 84], 'sand'),
  [Id.CAMP]: site(block(2, 1), [182, 164, 182, 92], 'sand'),
  [Id.PRODUCE_TRAINING]: site(block(2, 2), [180, 164, 200, 92], 'sand'),
  [Id.LOTTERY]: site(block(3, -1), [150, 232, 150, 78], 'stone'),
  [Id.MARKET]: site(block(3, 0), [168, 160, 190, 88], 'stone'),
  [Id.CAVALRY_CAMP]: site(block(3, 1), [180, 172, 186, 92], 'sand'),
  [Id.INFANTRY_CAMP]: site(block(3, 2), [182, 158, 182, 92], 'sand'),
  [Id.PRISON]: site(block(4, -1), [176, 158, 176, 90], 'stone'),
  [Id.ARENA]: site(block(4, 1), [160, 180, 176, 84], 'sand'),
  [Id.UPGRADE_QUALITY_SCHOOL]: site(block(4, 2), [162, 200, 168, 84], 'stone'),
  [Id.WALL]: site([AVENUE_U, TOWN.v1], [154, 252, 186, 94], undefined, [96, 50]),
  [Id.EXPEDITION]: site([3430, 40], [176, 178, 178, 90], 'sand'),
  [Id.PET_BUILDING]: site([3410, 1070], [180, 172, 180, 92], 'lawn'),
  [Id.WHARF]: site([3716, 680], [172, 172, 192, 72]),
};

/** A plot's picture, and where the middle of its ground lies in it. */
export const PLOT = { w: 256, h: 200, x: 128, y: 132, half: 60 };
export const PLOT_REACH: Site['reach'] = [PLOT.x, PLOT.y, PLOT.w - PLOT.x, PLOT.h - PLOT.y];

interface Land {
  readonly mainCityLv: number;
  readonly middle: Point;
  readonly plots: readonly Point[];
}

const around = (mainCityLv: number, [u, v]: Point): Land => ({
  mainCityLv,
  middle: [u, v],
  plots: [0, 1, 2, 3, 4, 5].map((i) => [u + (i < 3 ? -125 : 125), v + ((i % 3) - 1) * 250]),
});

export const LANDS: readonly Land[] = [
  {
    mainCityLv: 1,
    middle: [2440, 1640],
    // The tutorial shows the first, the fourth and the sixth plot.
    plots: [
      [2650, 1705],
      [2480, 1830],
      [2500, 1380],
      [2625, 2100],
      [2200, 1600],
      [2170, 1280],
    ],
  },
  around(6, [3250, 1780]),
  around(11, [3500, 2640]),
  around(18, [4200, 2330]),
];

/** Points of the river in the scene. The third number is half its width on the ground. */
export const RIVER: readonly (readonly [number, number, number])[] = [
  [5900, 900, 105],
  [5350, 1330, 115],
  [4800, 1400, 125],
  [4300, 1690, 135],
  [3850, 1925, 140],
  [3250, 2225, 145],
  [2800, 2480, 150],
  [2680, 2850, 170],
  [3020, 3250, 170],
  [2950, 3750, 170],
  [2250, 4150, 170],
  [1800, 4800, 170],
];

/** A way that figures take. Nothing tall is planted where they would be seen walking over it. */
export const WALKS = {
  avenue: [
    [AVENUE_U - 18, 270],
    [AVENUE_U - 18, 900],
  ],
  palaceGuard: [
    [1330, RIVER_STREET_V],
    [1640, RIVER_STREET_V],
    [1640, -100],
  ],
  riverStreet: [
    [1660, RIVER_STREET_V - 10],
    [3020, RIVER_STREET_V - 10],
  ],
  toTheAvenue: [
    [2700, RIVER_STREET_V + 12],
    [AVENUE_U + 20, RIVER_STREET_V + 12],
    [AVENUE_U + 20, 620],
  ],
  fieldStreet: [
    [FIELD_STREET_U, -400],
    [FIELD_STREET_U, 900],
  ],
  innLane: [
    [2000, 880],
    [2000, RIVER_STREET_V],
    [1700, RIVER_STREET_V],
  ],
  barracks: [
    [2000, 600],
    [2720, 600],
    [2720, RIVER_STREET_V],
  ],
  fieldRoad: [
    [FIELD_STREET_U, 1200],
    [FIELD_STREET_U, 2150],
  ],
  moatRoad: [
    [FIELD_STREET_U, 1240],
    [3250, 1240],
  ],
  quay: [
    [3300, RIVER_STREET_V],
    [3570, RIVER_STREET_V],
    [3570, 540],
  ],
} satisfies Record<string, readonly Point[]>;
