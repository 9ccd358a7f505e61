// The contest's ground is one painting, of which each tile draws what reaches into it.
import { MAP_HEIGHT, MAP_WIDTH } from '#pvp/zhengba/data/constants';
import { dice, type Pen } from '../../../brush/canvas';
import { line, polygon } from '../../../brush/shapes';
import { massif } from '../../../city/ground/heights';
import { lines, oval, run, sized, spaced, type Thing, times } from '../../../city/kit/iso';
import { crag, type Plant } from '../../../city/kit/plants';
import { junk } from '../../../city/kit/props';
import type { Point } from '../../../city/layout';
import type { Pictures } from '../../../features';
import { farm } from '../../warmap/art/places';
import { stain, tree } from '../../warmap/art/stage';
import { CITIES, ROADS } from '../layout';
import { RIVERS, SEA, shoreAt, smoothed } from '../waters';

const TILE = 512;
const MINI = 8;
const RIVER_WIDTH = 76;
const WASHES = ['#9cb874', '#8ab088', '#82a060', '#d8c890', '#b4c484'];
/** From north to south. */
const WOODS: readonly (readonly Plant[])[] = [
  ['pine', 'pine', 'ginkgo', 'maple'],
  ['elm', 'elm', 'camphor', 'peach'],
  ['bamboo', 'camphor', 'willow', 'camphor'],
];

interface Placed {
  readonly x: number;
  readonly y: number;
  readonly reach: number;
  readonly thing: Thing;
}

/**
 * Two rounds turn a road's seven points, its ends and five bends, into 28, and the ends stay on
 * the cities.
 */
const WAYS = ROADS.map(({ from, bends, to }) =>
  smoothed(
    [from, ...bends, to].map(({ x, y }): Point => [x, y]),
    2,
  ),
);
const ON_ROADS = WAYS.flat();
const ON_RIVERS = RIVERS.flat();
const TOWNS = CITIES.map(({ x, y }): Point => [x, y]);

/**
 * Measures to the points themselves, not to the lines between them, so ways have to be smoothed
 * before they come here. An empty list gives infinity, which lets the first peak pass.
 */
const distance = (points: readonly Point[], x: number, y: number) =>
  points.reduce((least, [px, py]) => Math.min(least, Math.hypot(px - x, py - y)), Number.POSITIVE_INFINITY);

/** How far it is to anything that must stay free. */
const roomAt = (x: number, y: number) =>
  Math.min(
    distance(ON_ROADS, x, y) - 20,
    distance(ON_RIVERS, x, y) - 50,
    distance(TOWNS, x, y) - 200,
    shoreAt(y) - x - 30,
  );

function washes(): Placed[] {
  const roll = dice('contest washes');
  return times(900, (at) => {
    // The first 300 washes are broad, 300 to 700, and the later 600 small, 70 to 230, so small
    // patches lie over broad ones.
    const reach = at < 300 ? 300 + roll() * 400 : 70 + roll() * 160;
    return {
      x: roll() * MAP_WIDTH,
      y: roll() * MAP_HEIGHT,
      reach,
      thing: stain(reach, WASHES[at % WASHES.length], 0.4),
    };
  });
}

const tuft: Thing = (g) => lines(g, [run(-6, -7, -2, 0), run(0, -10, 0, 0), run(7, -7, 2, 0)], '#5d7d4870', 1.4);
const ripple: Thing = (g) => lines(g, [run(-24, 0, -12, -4, 0, 0, 12, -4, 24, 0)], '#f4f8e880', 2);

function scenery(): Placed[] {
  const roll = dice('contest scenery');
  // A grid whose points are shifted at random, so no rows show. It runs 200 past the bottom edge
  // because things rooted below it may still reach into the picture.
  const lots = spaced(0, MAP_HEIGHT + 200, 66).flatMap((y) =>
    spaced(0, MAP_WIDTH, 78).map((x): Point => [x + roll() * 70, y + roll() * 60]),
  );
  // Filled while the lots are walked from north to south, so a peak affects just the lots after
  // it. The final sort by y lets nearer things cover those behind them.
  const peaks: Point[] = [];
  return lots
    .flatMap(([x, y]): Placed | [] => {
      const [lot, kind] = [roll(), roll()];
      const put = (reach: number, thing: Thing) => ({ x, y, reach, thing });
      if (x > shoreAt(y) + 70) return lot < 0.2 ? put(30, ripple) : lot < 0.212 ? put(120, sized(0.8, junk(true))) : [];
      const room = roomAt(x, y);
      const fromPeak = distance(peaks, x, y);
      if (room < 0) return [];
      // A mountain needs room at its foot and also 130 further north, and 270 to the peaks before
      // it. With room 400 a lot of 0.12 passes, as the limit is 0.14; with room 300 the limit is
      // 0.1 and it fails.
      if (Math.min(room, roomAt(x, y - 130)) > 170 && fromPeak > 270 && lot < (room > 380 ? 0.14 : 0.1)) {
        peaks.push([x, y]);
        return put(360, sized(room > 330 ? 0.5 + kind * 0.14 : 0.38, massif(Math.floor(kind * 12))));
      }
      // Lies between -1 and 1 and changes slowly over the map, so that trees gather in groves
      // where it exceeds 0.35 and stand singly elsewhere.
      const woodland = Math.sin(x / 210 + Math.sin(y / 330) * 2) * Math.sin(y / 170 + Math.sin(x / 390) * 2);
      if (room < 40 || fromPeak < 130) return lot < 0.3 ? put(12, tuft) : [];
      if (lot < (woodland > 0.35 ? 0.85 : 0.04)) {
        // The rows go beyond MAP_HEIGHT, where the index would reach 3; the minimum keeps those
        // lots in the southern woods.
        const kinds = WOODS[Math.min(WOODS.length - 1, Math.floor((y / MAP_HEIGHT) * WOODS.length))];
        return put(130, tree(kinds[Math.floor(kind * kinds.length)], 0.6 + roll() * 0.25, Math.floor(x % 9)));
      }
      // Room above 70 already means more than 270 from a town, so farms form a belt between 270
      // and 400 around it.
      if (lot > 0.93 && room > 70 && distance(TOWNS, x, y) < 400) return put(110, farm);
      if (lot > 0.88)
        return put(50, kind < 0.3 ? crag(16, 18, undefined, `${kind}`) : tree(kind < 0.8 ? 'bush' : 'azalea', 0.8));
      return lot > 0.5 ? put(12, tuft) : [];
    })
    .sort((a, b) => a.y - b.y);
}

/**
 * Both lists are made when first drawn and then kept. All tiles draw from the same lists, so a
 * thing that crosses a tile's edge continues in the next tile.
 */
const [UNDER, OVER] = [washes, scenery].map((make) => {
  let made: Placed[] | undefined;
  return () => (made ??= make());
});

function waters(g: Pen): void {
  // Paints one layer of the banks along rivers and shore together. Going from wide to narrow, the
  // water colour comes last and opens the river mouths into the sea.
  const coast = (colour: string, width: number) => {
    for (const river of RIVERS) line(g, colour, RIVER_WIDTH + width, ...river);
    // The last layer has width 0, which is no valid line width, so the shore gets 1.
    line(g, colour, width || 1, ...SEA);
  };
  coast('#dcd0a080', 44);
  coast('#dcd0a0', 20);
  coast('#55807a', 5);
  coast('#8ec0b2', 0);
  polygon(g, ...SEA);
  g.fillStyle = '#8ec0b2';
  g.fill();
  // The shifted shapes overlap, so the sea darkens in three steps away from the shore.
  for (const depth of [50, 110, 190]) {
    polygon(g, ...SEA.map(([x, y]): Point => [x + depth, y]));
    g.fillStyle = '#4f8f9a38';
    g.fill();
  }
  for (const river of RIVERS) {
    line(g, '#5f9c9a40', RIVER_WIDTH * 0.7, ...river);
    line(g, '#5f9c9a40', RIVER_WIDTH * 0.35, ...river);
    // Every second point gets a short glint, moved up or down by its index: point 2 by 14, point 4
    // by 8.
    const glints = river.flatMap(([x, y], at) =>
      at % 2 ? [] : [run(x - 12, y + ((at * 17) % 40) - 20, x + 12, y + ((at * 17) % 40) - 20)],
    );
    lines(g, glints, '#f4f8e890', 1.6);
  }
}

function roads(g: Pen): void {
  for (const [colour, width] of [
    ['#c8b47c50', 52],
    ['#a08a5890', 34],
    ['#e2d2a2', 29],
    ['#eee2ba', 14],
  ] as const) {
    // A layer is drawn for all roads before the next one, so crossings merge without edges.
    for (const way of WAYS) line(g, colour, width, ...way);
  }
  // The shift comes from the coordinates, so it is the same in all tiles: (2500, 900) goes to
  // (2491, 899).
  for (const [x, y] of ON_ROADS) oval(g, x + ((y * 7) % 18) - 9, y + ((x * 5) % 18) - 9, 2.4, 1.4, '#a08a5870');
  // Round ends would stick out beyond the bridges.
  g.lineCap = 'butt';
  for (const way of WAYS) {
    // A road's points within 76 of a river's points carry the bridge; a single point makes no
    // line.
    const bridge = way.filter(([x, y]) => distance(ON_RIVERS, x, y) < RIVER_WIDTH);
    if (bridge.length < 2) continue;
    line(g, '#27332e50', 44, ...bridge.map(([x, y]): Point => [x + 7, y + 7]));
    line(g, '#6a3424', 44, ...bridge);
    line(g, '#8a6446', 35, ...bridge);
    // The gaps show the darker line below as joints between planks. The dashes must be cleared, or
    // later lines would be broken too.
    g.setLineDash([7, 1.5]);
    line(g, '#c9a06a', 35, ...bridge);
    g.setLineDash([]);
  }
}

function paint(g: Pen, left: number, top: number, width: number, height: number): void {
  const draw = (things: readonly Placed[]) => {
    for (const { x, y, reach, thing } of things) {
      // The reach has to cover all that a thing draws; if it is too small, the thing is cut off at
      // a tile's edge.
      if (x + reach < left || x - reach > left + width || y + reach < top || y - reach > top + height) continue;
      g.save();
      g.translate(x, y);
      thing(g);
      g.restore();
    }
  };
  // From here on all is drawn in map coordinates, whichever part is wanted.
  g.translate(-left, -top);
  g.lineJoin = 'round';
  g.lineCap = 'round';
  g.fillStyle = '#c4c690';
  g.fillRect(left, top, width, height);
  draw(UNDER());
  waters(g);
  roads(g);
  draw(OVER());
}

export default {
  addresses: [
    [
      /zhengba\/map\/(\d+)_(\d+)$/,
      ([, row, col]) => {
        // The address gives the row first: map/2_3 starts at left 1536, top 1024. Tiles at the
        // right and bottom edges shrink to what is left of the map.
        const [left, top] = [+col * TILE, +row * TILE];
        return [
          Math.min(TILE, MAP_WIDTH - left),
          Math.min(TILE, MAP_HEIGHT - top),
          (g, w, h) => paint(g, left, top, w, h),
        ];
      },
    ],
    [
      /zhengba\/map\/mini_map$/,
      () => [
        MAP_WIDTH / MINI,
        Math.round(MAP_HEIGHT / MINI),
        (g) => {
          g.scale(1 / MINI, 1 / MINI);
          // Rounding may make the picture up to half a pixel taller than the map, so one more
          // pixel's worth of ground is painted.
          paint(g, 0, 0, MAP_WIDTH, MAP_HEIGHT + MINI);
        },
      ],
    ],
  ],
} satisfies Pictures;
