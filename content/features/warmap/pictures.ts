// What stands on the tiles of the world map.

import type { Made } from '../../brush/canvas';
import { sized } from '../../city/kit/iso';
import { TILES } from '../../city/kit/roof';
import type { Pictures } from '../../features';
import { bandits, IDLE_FRAMES } from './art/bandits';
import { battleArray, champion } from './art/bosses';
import { NATURE } from './art/nature';
import { FINDS, farm, mine, treasureBox, village, wood } from './art/places';
import { onTile, standing } from './art/stage';
import { type Town, walledTown } from './art/towns';
import { DECORATIONS, type Decoration } from './land';

/**
 * Names count from 1, and so does the number given to make: a count of 8 ends in "_8".
 */
const numbered = (prefix: string, count: number, make: (n: number) => Made) =>
  Object.fromEntries(Array.from({ length: count }, (_, at) => [`${prefix}_${at + 1}`, make(at + 1)]));

/** By camp. The first is for players without one. */
const NATIONS = [
  { tiles: TILES.slate, flag: ['#b8902e', '群'] },
  { tiles: TILES.blue, flag: ['#2f74d0', '魏'] },
  { tiles: TILES.red, flag: ['#cf3328', '吴'] },
  { tiles: TILES.jade, flag: ['#3a9448', '蜀'] },
] as const;
const ROYAL = { tiles: TILES.gold, brick: '#c0705a', flag: ['#d9a028', '汉'] } as const;

/** A town that stands at (x, y) in its picture. It fills the picture's width, 2 x. */
function townAt(x: number, y: number, town: Town, sunk = 0): Made {
  // The town and a margin on both sides have to fit into the half width x; towns with a half above
  // 100 get the wider margin. With x 100 and a half of 66 the scale is 100 / 166, about 0.6.
  const scale = x / (2 * town.half + (town.half > 100 ? 56 : 34));
  // The space below the standing point grows with the width, while sunk moves that point and the
  // lower edge down together and so only adds room at the top. For x 116, y 54 and sunk 21 the
  // picture is 232 by 139.
  return standing(2 * x, Math.ceil(y + sunk + x * 0.55), x, y + sunk, sized(scale, walledTown(town)));
}

/**
 * Makes each kind once for every camp, under names such as pointRes_city_2_31. Walls rise with the
 * floors, from 34 for one floor to 42 for three, and the last digit of n decides about the pagoda:
 * 31 has none, 32 and 33 have one.
 */
function nationsCities(...kinds: (readonly [n: number, x: number, y: number, half: number, floors: number])[]) {
  return Object.fromEntries(
    kinds.flatMap(([n, x, y, half, floors]) =>
      NATIONS.map((nation, camp) => [
        `pointRes_city_${camp}_${n}`,
        townAt(x, y, { ...nation, half, floors, wall: 30 + 4 * floors, hasPagoda: n % 10 > 1 }),
      ]),
    ),
  );
}

/**
 * The base from which the other seats are spread. What follows it in a spread replaces its tiles
 * and flag, so the order of the spreads matters.
 */
const SEAT: Town = { half: 66, wall: 20, tiles: TILES.red, floors: 1, flag: ['#b5402c', '主'] };
const SKIN_TILES = [TILES.blue, TILES.jade, TILES.plum, TILES.ink, TILES.moss, TILES.red, TILES.gold];
const SKIN_BRICKS = ['#b3aa92', '#ddd6c2', '#c0705a'];

/**
 * Seven tiles and three bricks are picked by remainder. As 7 and 3 share no factor, a pair comes
 * back only after 21 numbers, so the 15 skins differ from one another.
 */
function skin(n: number): Made {
  const town = {
    ...SEAT,
    half: 80,
    floors: 2,
    tiles: SKIN_TILES[n % SKIN_TILES.length],
    brick: SKIN_BRICKS[n % SKIN_BRICKS.length],
  };
  // The numbers from 12 on, and 9 by itself, have a standing point of their own; the town is the
  // same size in relation to its picture's width.
  if (n === 9) return townAt(116, 69, town, 12);
  return n < 12 ? townAt(116, 54, town, 21) : townAt(108, 58, town, 15);
}

const firstCity = townAt(85, 44, SEAT, 14);

/**
 * Where names or fields meet, the later one wins. In playerCity the first city replaces skin 1,
 * which numbered has just made. In royalBattle the camp without a nation is dropped and ROYAL
 * comes fourth, so the names end in 1 to 4; the big cities spread ROYAL before the holder, which
 * lends its brick to nations that bring none.
 */
export default {
  frames: {
    pointRes: {
      pointRes_farm_1: standing(156, 104, 78, 62, farm),
      pointRes_wood_1: standing(160, 104, 80, 64, wood),
      pointRes_ore_1: standing(156, 106, 78, 66, mine),
      pointRes_famousBoss: standing(170, 140, 85, 100, champion),
      pointRes_fieldBoss: standing(170, 140, 85, 100, battleArray),
      pointRes_city_1: standing(180, 122, 90, 80, village),
      ...numbered('pointRes_monster', 8, (n) => standing(170, 124, 85, 84, bandits(n))),
      ...numbered('pointRes_treasureBox', 6, (n) => standing(110, 74, 55, 46, treasureBox(n))),
      ...Object.assign(
        {},
        ...Object.entries(DECORATIONS).map(([kind, count]) =>
          numbered(`pointRes_${kind}`, count, NATURE[kind as Decoration]),
        ),
      ),
      ...Object.fromEntries(
        NATIONS.map((nation, camp) => [`pointRes_city_${camp}_25`, townAt(100, 76, { ...SEAT, ...nation })]),
      ),
      pointRes_city_0_28: townAt(140, 100, { ...SEAT, ...ROYAL, half: 84, floors: 2 }, 4),
      pointRes_city_0_29: townAt(320, 250, { ...ROYAL, half: 190, wall: 44, floors: 3, hasPagoda: true }),
    },
    pointRes2: nationsCities([31, 255, 250, 140, 1], [32, 255, 250, 146, 1], [33, 290, 280, 160, 1]),
    pointRes3: nationsCities([41, 225, 190, 146, 2], [42, 225, 190, 156, 2], [43, 280, 250, 170, 2]),
    pointRes4: nationsCities([51, 300, 250, 180, 3], [52, 250, 230, 170, 3], [53, 320, 230, 196, 3]),
    playerCity: {
      ...numbered('playerCity', 15, skin),
      playerCity_1: firstCity,
      playerCity_1_1: firstCity,
      playerCity_1_2: townAt(116, 54, { ...SEAT, half: 80, floors: 2 }, 21),
    },
    royalBattle: Object.fromEntries(
      [...NATIONS.slice(1), ROYAL].flatMap((holder, at) => [
        [`royalBattle_city_small${at + 1}`, townAt(100, 100, { ...SEAT, ...holder })],
        [`royalBattle_city_big${at + 1}`, townAt(135, 125, { ...SEAT, ...ROYAL, ...holder, half: 100, floors: 3 })],
      ]),
    ),
    specialResource: Object.fromEntries(
      Object.entries(FINDS).map(([name, thing]) => [`special_res_${name}`, onTile(144, 112, thing)]),
    ),
  },
  clips: [
    [
      /effect\/monster\/([1-8])$/,
      ([, level]) => ({
        frames: IDLE_FRAMES,
        w: 170,
        h: 124,
        below: 24,
        // The size is already given above, so only the drawing, the third part of what standing
        // returns, is taken. Rounding turns the phase into a whole frame number, even if the
        // product is slightly off.
        draw: (phase) => standing(170, 124, 85, 84, bandits(Number(level), Math.round(phase * IDLE_FRAMES)))[2],
      }),
    ],
  ],
} satisfies Pictures;
