// The buildings that can stand on a plot, and the empty plot.
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { dice } from '../../brush/canvas';
import { write } from '../../brush/shapes';
import {
  at,
  box,
  each,
  flat,
  group,
  LINE,
  lines,
  onLeft,
  oval,
  patch,
  rods,
  round,
  run,
  seen,
  shape,
  sized,
  spaced,
  spot,
  type Thing,
  up,
} from '../kit/iso';
import { cottage, courses, farSides, hall, PLANK, post, railing, TIMBER } from '../kit/masonry';
import { crag, plant } from '../kit/plants';
import { cart, dummy, fire, haystack, hoist, logs } from '../kit/props';
import { TILES } from '../kit/roof';
import { PLOT } from '../layout';

const { half } = PLOT;
/**
 * The slab is 5 high and lowered by 5, so its top lies at height 0 and the things on it need no
 * lift. Give the things from back to front, as later ones are painted over earlier ones.
 */
const bed = (top: string, ...things: Thing[]) =>
  group(up(-5, box(half, half, 5, '#96794c', undefined, top)), ...things);

const grain =
  (u0: number, u1: number, v0: number, v1: number): Thing =>
  (g) => {
    const roll = dice('grain');
    for (const v of spaced(v0, v1, 10)) {
      const stalks = spaced(u0, u1, 2.2).map((u) => [seen(u, v), seen(u + roll() * 4 - 1, v, 10 + roll() * 5)]);
      lines(g, stalks, '#a8842c', 2);
      // The empty slot skips the foot of the stalk, so the ear sits on its tip. Ears wait until
      // all stalks of their row are drawn, and rows follow rising v, so a nearer row covers the
      // one behind.
      for (const [, [x, y]] of stalks) oval(g, x, y, 1.7, 3.4, roll() < 0.5 ? '#f6d868' : '#e5b843');
    }
  };

/**
 * The two strips of grain leave v from 24 to 34 free for the dummy at 26. The second strip comes
 * after it and so stands in front.
 */
const farm = bed(
  '#b89a5c',
  railing(farSides(half - 2, half - 2), PLANK, 12),
  at(-26, -32, cottage(25, 18, TILES.thatch, 28)),
  each(run(22, -42, 44, -34), haystack),
  grain(-54, 54, 4, 24),
  at(10, 26, sized(1.1, dummy)),
  grain(-54, 54, 34, 54),
);

const stump = group(spot(7), round(6, 6, TIMBER, '#ecd09a'));
const lumberYard = bed(
  '#a9a96a',
  at(-40, -32, sized(0.76, plant('pine', 1))),
  at(-44, 22, sized(0.72, plant('camphor', 2))),
  at(
    18,
    -36,
    logs(12, 2),
    hall({ a: 28, b: 15, h: 32, tiles: TILES.brown, pillars: TIMBER, open: true, eaves: 8, gable: 1, lift: 2 }),
  ),
  at(36, 26, logs(22, 4)),
  each(run(-24, 46, -4, 22), stump),
  at(-24, 46, (g) => {
    rods(g, [run(0, -7, 10, -21)], PLANK, 1.6);
    shape(g, run(-4, -6, -2, -13, 4, -9, 2, -5), '#dfe4e2');
  }),
);

/**
 * Its height of 10 is also the lift of the block at v 12 in the quarry, which rests across those
 * at v 4 and v 22.
 */
const ashlar = box(9, 7, 10, '#d5d4ca');
const quarry = bed(
  '#bdb8a4',
  at(-30, -18, crag(44, 108, '#aeb2ad')),
  at(14, -36, crag(32, 58, '#a2a7a4')),
  at(-14, 0, box(24, 14, 24, '#c6c7bf', courses), at(6, 20, box(20, 8, 11, '#cfcfc6', courses))),
  at(-40, 36, hoist(58, sized(0.8, ashlar))),
  each(run(40, 4, 40, 22, 20, 44), ashlar),
  at(40, 12, up(10, ashlar)),
  at(46, 46, crag(8, 8)),
);

const coin: Thing = (g) => {
  oval(g, 0, 0, 5, 3, '#efb93a', LINE);
  patch(g, -1, -0.8, 2, 1.6, '#6a4418');
};
const ore = group(crag(11, 12, '#d08a44'), (g) => {
  for (const [x, y] of run(-4, -7, 2, -9, 4, -3)) oval(g, x, y, 1.8, 1.4, '#ffe58e');
});
const copperMine = bed(
  '#c4a070',
  at(6, -38, crag(32, 50, '#a87a52')),
  at(-26, -16, crag(50, 80, '#b5845a'), (g) => {
    // These points are picture coordinates, not ground ones: y is negative going up, which puts
    // the spots on the face of the rock.
    for (const [x, y] of run(-20, -52, 8, -60, 22, -34, -34, -26, -6, -44)) oval(g, x, y, 4, 2.2, '#57b09a', LINE);
  }),
  at(
    -20,
    0,
    onLeft(4, (g) => {
      patch(g, -12, -28, 24, 28, '#241a17');
      rods(g, [run(-13, 0, -13, -29), run(13, 0, 13, -29), run(-17, -29, 17, -29)], PLANK, 4);
    }),
  ),
  flat((g) => {
    lines(
      g,
      spaced(10, 54, 7).map((v) => run(-30, v, -10, v)),
      TIMBER,
      2,
    );
    lines(g, [run(-26, 4, -26, 57), run(-14, 4, -14, 57)], '#4a4a50', 1.4);
  }),
  at(40, -10, spot(16), round(14, 20, '#a8684a', '#5a2414'), up(20, fire)),
  at(-46, 40, ore),
  at(6, 40, sized(0.85, cart(ore))),
  at(42, 36, each(run(-6, 0, 4, -6, 6, 6, -3, 10), coin), up(3, each(run(0, 0, 3, 5), coin)), up(6, coin)),
);

/**
 * The first corner is repeated at the end so that the cord closes. The posts take only the first
 * four entries, or one corner would get two.
 */
const STAKES = run(-52, -52, 52, -52, 52, 52, -52, 52, -52, -52);
export const emptyPlot = bed(
  '#dcc590',
  flat((g) => {
    const furrows = spaced(-44, 44, 11).map((v) => run(-46, v, 46, v));
    lines(g, furrows, '#b0935a66', 2.4);
    // Both strokes follow diagonals of the plot, which an isometric view shows as level and
    // upright. Drawn 10 wide and then 7 wide, they keep a dark rim of 1.5 on each side.
    const cross = [run(-12, 12, 12, -12), run(-15, -15, 15, 15)];
    oval(g, 0, 0, 32, 32, '#f6ecc8cc', '#a8894e');
    lines(g, cross, '#4f7a34', 10);
    lines(g, cross, '#8fc456', 7);
  }),
  (g) => lines(g, [STAKES.map(([u, v]) => seen(u, v, 9))], '#b5402c', 1.3),
  each(STAKES.slice(0, 4), post(14, PLANK, 3)),
  at(
    -38,
    -36,
    spot(9),
    post(26, TIMBER, 3),
    up(32, (g) => {
      patch(g, -15, -13, 30, 25, '#ead3a0', true);
      write(g, '建', 0, 0, 21, { fill: '#9a2a1c' });
    }),
  ),
  at(36, -36, sized(0.7, logs(12, 2))),
);

/**
 * Keyed by the id of the kind, not by that of a single building. An id without an entry gives
 * undefined.
 */
export const ON_PLOTS: Record<number, Thing> = {
  [Id.PRODUCE_FOOD]: farm,
  [Id.PRODUCE_WOOD]: lumberYard,
  [Id.PRODUCE_STONE]: quarry,
  [Id.PRODUCE_COPPER]: copperMine,
};
