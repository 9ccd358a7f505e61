// Where armies gather and fetch: resource points, villages, boxes, and the finds near the player's city.
import { dice } from '../../../brush/canvas';
import { quality } from '../../../brush/colours';
import { fade } from '../../../brush/shapes';
import {
  at,
  box,
  each,
  type Facing,
  flat,
  group,
  inked,
  lines,
  onLeft,
  oval,
  patch,
  rods,
  round,
  run,
  seen,
  shadow,
  shape,
  sized,
  spaced,
  spot,
  type Thing,
  up,
} from '../../../city/kit/iso';
import {
  cottage,
  courses,
  farSides,
  hall,
  nearSides,
  PLANK,
  palisade,
  railing,
  TIMBER,
  terrace,
} from '../../../city/kit/masonry';
import { crag } from '../../../city/kit/plants';
import {
  banner,
  brazier,
  cart,
  crates,
  dummy,
  haystack,
  hoist,
  jar,
  logs,
  mat,
  sacks,
  tent,
  weaponRack,
  well,
} from '../../../city/kit/props';
import { TILES } from '../../../city/kit/roof';
import { arranged, type Placed, stain, tree } from './stage';

const EARTH = '#cdb47e';

const crop =
  (a: number, b: number, soil: string, stalk: string, ears: readonly string[]): Thing =>
  (g) => {
    // The seed holds `a` and the stalk colour but not `b`. The two wheat fields of the farm differ
    // because their `a` is 26 and 21; with equal ones they would get the same rolls.
    const roll = dice(`crop ${a} ${stalk}`);
    mat(a + 3, b + 3, soil, '#8a7040')(g);
    for (const v of spaced(-b + 2, b, 9)) {
      // Each stalk is a pair of points: its foot, and a tip 7 to 12 high that leans between -1 and
      // 2 along u.
      const stalks = spaced(-a, a, 2.6).map((u) => [seen(u, v), seen(u + roll() * 3 - 1, v, 7 + roll() * 5)]);
      lines(g, stalks, stalk, 2);
      // The ears sit on the tips, the second point of each pair. They are drawn after their own
      // row's stalks and before the next row, so a nearer row covers the one behind it.
      for (const [, [x, y]] of stalks) oval(g, x, y, 1.8, 3.2, ears[Math.floor(roll() * ears.length)]);
    }
  };
const wheat = (a: number, b: number) => crop(a, b, '#b89a5c', '#a8842c', ['#f6d868', '#e5b843']);

/**
 * `arranged` sorts by u + v. The cottage and the haystack both come to -50 and keep their given
 * order, so the haystack is painted later. The dummy at 62 follows the wheat at 58 and so stands
 * in front of that field's middle.
 */
export const farm = sized(
  0.66,
  stain(116, EARTH),
  arranged(
    [-24, -26, cottage(20, 15, TILES.thatch, 24)],
    [-48, -2, haystack],
    [30, -26, crop(21, 22, '#8fb5a0', '#55803f', ['#8fc060', '#b2d47a'])],
    [-24, 32, wheat(26, 18)],
    [30, 28, wheat(21, 22)],
    [32, 30, dummy],
  ),
);

const stump = group(spot(7), round(6, 6, TIMBER, '#ecd09a'));
const shed = hall({
  a: 20,
  b: 13,
  h: 26,
  tiles: TILES.brown,
  pillars: TIMBER,
  open: true,
  eaves: 8,
  gable: 1,
  lift: 2,
});

export const wood = sized(
  0.7,
  stain(112, '#b9ad74'),
  arranged(
    [-30, -6, tree('pine', 0.62, 1)],
    [-44, 24, tree('camphor', 0.66, 2)],
    [-6, -26, tree('elm', 0.66, 4)],
    [30, -32, group(logs(10, 2), shed)],
    [30, 22, logs(22, 4)],
    [-14, 42, stump],
    [-6, 16, stump],
  ),
);

/**
 * The stack in `mine` raises a second block by 10, which is this box's height, so the two numbers
 * must change together.
 */
const ashlar = box(9, 7, 10, '#dddcd2');

export const mine = sized(
  0.7,
  stain(110, '#c2bca6'),
  arranged(
    [-20, -8, crag(42, 76, '#a4aaa6')],
    [18, -32, crag(30, 50, '#999f9d')],
    [-40, 24, crag(18, 28, '#aeb2ad')],
    [0, 8, group(box(22, 12, 20, '#cbccc4', courses), at(5, 18, box(18, 7, 9, '#d4d4cb', courses)))],
    [48, -16, hoist(46, sized(0.7, ashlar))],
    [42, 22, group(ashlar, up(10, ashlar))],
    [22, 46, ashlar],
  ),
);

const fence = (way: Parameters<typeof railing>[0]) => railing(way, PLANK, 13, 11);

/**
 * The far fence is drawn before the houses and the near one after them, so that the houses stand
 * inside. Both use the same 56 by 56 outline, and must keep doing so for the corners to meet.
 */
export const village = sized(
  0.62,
  stain(140, EARTH),
  fence(farSides(56, 56)),
  arranged(
    [-50, -44, tree('peach', 0.8, 3)],
    [-18, -28, cottage(26, 17)],
    [34, -28, cottage(15, 18, TILES.thatch, 24)],
    [-34, 26, cottage(16, 18, TILES.thatch, 24)],
    [14, 14, well],
    [42, 24, haystack],
    [14, 50, banner('#c9803a', '村', 56)],
  ),
  nearSides(56, 56, 12, fence),
);

const halo = (r: number) => stain(r, '#ffe9a0', 0.8);

const glint =
  (x: number, y: number, r: number): Thing =>
  (g) => {
    // The star's eight points alternate between tips at distance r and inner corners moved by s
    // both ways. For r = 7 the inner corners lie 1.75 from the middle along each axis.
    const s = r / 4;
    shape(
      g,
      run(x, y - r, x + s, y - s, x + r, y, x + s, y + s, x, y + r, x - s, y + s, x - r, y, x - s, y - s),
      '#fffbe0',
      null,
    );
  };

const GILT = '#f0cb6c';
const BOX_COLOURS = ['#96673d', '#5f8a72', '#aeb8c2', quality(7).base, '#3f9c86', quality(6).base];

export function treasureBox(level: number): Thing {
  // Levels count from 1, and the list has colours for levels 1 to 6.
  const colour = BOX_COLOURS[level - 1];
  // Draws one side of the box from its half width and height. The front gets four bands and the
  // lock, the other side just a band at each end.
  const bands: Facing = (g, half, h, front) => {
    for (const x of front ? [-half, -half / 2 - 1, half / 2 - 2, half - 3] : [-half, half - 3])
      patch(g, x, -h, 3, h, GILT, true);
    // The dark seam of the lid lies at 0.68 of the height. The lock is painted after it and
    // reaches across it: at height 24 the seam is about 16 up, and the lock spans roughly 10 to
    // 19.
    patch(g, -half, -h * 0.68, half * 2, 2, '#2e241c');
    if (front) oval(g, 0, -h * 0.6, 4, 4.5, GILT, '#5a3a16');
  };
  const straps = flat((g) => {
    // These straps carry the front's inner bands on over the lid. With half = 20 those bands start
    // at -20 / 2 - 1 = -11 and 20 / 2 - 2 = 8, the same two places, so a change to the box's width
    // must be made here too.
    for (const u of [-11, 8]) patch(g, u, -13, 3, 26, GILT, true);
  });
  const coin: Thing = (g) => oval(g, 0, 0, 4, 2.4, '#f6c844', '#6a4418aa');
  // The order is from the ground up. The straps are raised by 24, the height of the box, to lie on
  // its top.
  return group(
    halo(54),
    shadow(20, 13, 12),
    box(20, 13, 24, colour, bands),
    up(24, straps),
    each(run(-8, 24, 2, 26, -2, 31, 31, 2, 30, 10), coin),
    glint(-30, -34, 7),
    glint(32, -26, 5),
  );
}

const caveMouth = onLeft(0, (g) => {
  g.beginPath();
  g.moveTo(-15, 0);
  // The control points are 42 up, but the curve itself peaks at three quarters of that, 31.5. This
  // is why the fade below ends at -32. The timbers come afterwards and cover the rim of the arch.
  g.bezierCurveTo(-17, -42, 15, -42, 15, 0);
  inked(g, fade(g, 32, ['#1d1512', '#4a2c14', '#f6c452'], 'y', -32));
  rods(g, [run(-16, 0, -16, -30), run(16, 0, 16, -30), run(-20, -30, 20, -30)], PLANK, 3.5);
});

/**
 * The glow and the glints stay outside `sized`, so they keep their size and place while the things
 * themselves shrink to 0.78.
 */
const find = (...things: readonly Placed[]) =>
  group(halo(70), sized(0.78, arranged(...things)), glint(-46, -46, 6), glint(48, -34, 5));

export const FINDS: Readonly<Record<string, Thing>> = {
  build: find([-18, -4, tent(24, '#3d68a3')], [30, -24, hoist(56, sized(0.7, ashlar))], [22, 20, logs(14, 3)]),
  collect: find([0, -6, sized(1.5, cart(sacks))], [-10, 34, sacks], [36, -8, jar()]),
  hole: find(
    [-6, -8, crag(44, 68, '#a89a84')],
    [26, -20, crag(18, 24, '#a89a84')],
    [-2, 14, caveMouth],
    [-30, 26, tree('bush', 0.8)],
  ),
  recruit: find(
    [-24, 6, tent(21, '#b5523a')],
    [8, -24, tent(24, '#b5523a')],
    [22, 18, brazier],
    [0, 32, weaponRack],
    [-30, -24, banner('#b5402c', '募', 62)],
  ),
  warehouse: find(
    [-8, -8, group(terrace(30, 22, 5), up(5, cottage(25, 17, TILES.moss, 28)))],
    [34, 0, sized(0.8, crates)],
    [-6, 32, sacks],
  ),
};

/** The camp behind the bandits. It grows with their level. */
export const lair = (level: number): Thing =>
  group(
    stain(82, '#b89a6a', 0.7),
    sized(
      0.62,
      level > 4 ? palisade(run(-62, 56, -62, -30, -30, -62, 56, -62), 30) : group(),
      arranged(
        [-62, -6, level > 2 ? tent(32, '#7a2f24', '#c9b48c') : crag(24, 32)],
        [-4, -54, banner(level > 5 ? '#3a3238' : '#a8342a', '寇', 70 + 3 * level)],
        [52, -46, brazier],
      ),
    ),
  );
