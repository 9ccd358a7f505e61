// The seats of government, learning, trade and pleasure.
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { glow, write } from '../../brush/shapes';
import {
  at,
  box,
  each,
  flat,
  flipped,
  group,
  LINE,
  onLeft,
  oval,
  patch,
  rods,
  round,
  run,
  shadow,
  shape,
  sized,
  spaced,
  spot,
  type Thing,
  times,
  up,
} from '../kit/iso';
import {
  archway,
  boards,
  cottage,
  courses,
  farSides,
  gardenWall,
  gateway,
  hall,
  joints,
  LACQUER,
  MARBLE,
  nearSides,
  PLANK,
  pagoda,
  pavilion,
  post,
  railing,
  STONE,
  steps,
  storeys,
  TIMBER,
  terrace,
} from '../kit/masonry';
import { crag, plant } from '../kit/plants';
import {
  banner,
  beast,
  brazier,
  cart,
  cauldron,
  crane,
  crate,
  crates,
  fire,
  hoist,
  jar,
  junk,
  lampPost,
  lantern,
  lion,
  mat,
  sacks,
  stall,
  stoneLamp,
  table,
  weaponRack,
} from '../kit/props';
import { roof, TILES } from '../kit/roof';

/**
 * Hangs lanterns in a row: all share `z` and `v`, and each further number is the `u` of one.
 */
const lanterns = (z: number, v: number, ...us: number[]) => group(...us.map((u) => at(u, v, up(z, lantern))));
/**
 * Hands on only `way`, so the railing keeps its defaults. Where it needs another colour, as in
 * `treasury`, `nearSides` is called directly.
 */
const marbleRail = (a: number, b: number, gap: number) => nearSides(a, b, gap, (way) => railing(way));
const pond = (a: number, b: number): Thing =>
  flat((g) => {
    // The stone rim is a larger oval below the water, and shows as a ring 4 wide.
    oval(g, 0, 0, a + 4, b + 4, '#b9b39c', LINE);
    oval(g, 0, 0, a, b, '#6fa8a2', LINE);
    // The lighter water is three quarters as large and moved by 3. For a pond of 24 by 20 that is
    // 18 by 15, well inside; sizes under 12 would push it over the edge.
    oval(g, 3, 3, a * 0.75, b * 0.75, '#8fc0b4');
  });

/**
 * Made once and set down twice in the palace, to the left and to the right.
 */
const wing = hall({ a: 17, b: 17, h: 36, tiles: TILES.gold, eaves: 13 });

/**
 * Several numbers belong together here. The height of each terrace, 14 and 16, returns in its
 * steps and in the `up` around what stands on it. The steps begin at the terrace's front edge, 108
 * and 70. The rails run 3 inside the edges, 121 by 105 and 101 by 67, and their gaps of 32 and 28
 * are 2 more than the steps of 30 and 26. Far rails come early in the list and near ones late,
 * with the halls between them.
 */
const palace = group(
  terrace(124, 108, 14, '#d3cab2'),
  at(0, 108, steps(30, 14, MARBLE, true)),
  up(
    14,
    railing(farSides(121, 105)),
    at(0, 80, mat(12, 28, '#c4432f')),
    at(0, -26, terrace(104, 70, 16, MARBLE), at(0, 70, steps(26, 16, MARBLE, true))),
    up(
      16,
      at(
        0,
        -34,
        storeys(
          { tiles: TILES.gold, eaves: 21 },
          { a: 84, b: 46, h: 54, rise: 22 },
          { a: 62, b: 28, h: 30, gable: 0.5, rise: 48, sign: '承天殿' },
        ),
      ),
      lanterns(36, 20, -70, -40, 40, 70),
      at(0, -26, marbleRail(101, 67, 28)),
    ),
    at(-96, 80, wing),
    each(run(-44, 84, 44, 84), sized(0.8, cauldron)),
    at(96, 80, wing),
    marbleRail(121, 105, 32),
  ),
  each(run(-44, 120, 44, 120), lion),
);

const tier = (r: number, h: number): Thing => {
  // Points around the circle, a sixteenth of a half turn apart, which makes 11.25 degrees.
  const rim = spaced(0, Math.PI * 2, Math.PI / 16).map(
    (turn) => [Math.cos(turn) * r * 0.68, Math.sin(turn) * r * 0.68] as const,
  );
  // The rail leaves out points 7 to 9, so it is open between point 6 at 67.5 degrees and point 10
  // at 112.5. The middle of that opening, 90 degrees, is where the altar's steps lie. Another
  // spacing of the points needs other slices.
  return group(
    round(r, h, '#d9d1bc', '#efe9d8'),
    up(h, railing(rim.slice(10), MARBLE, 8, 30), railing(rim.slice(0, 7), MARBLE, 8, 30)),
  );
};
const drumWall = (r: number, h: number): Thing =>
  group(round(r, h, LACQUER), (g) => {
    // All these angles lie between 0 and π, so windows appear only on the front half of the wall.
    for (const turn of spaced(0.35, 2.8, 0.41)) {
      // The circle is seen half as high as it is wide, hence the division by 2. Windows grow
      // narrow towards the sides: at r = 46 one is about 11 wide in front and under 4 at angle
      // 0.35.
      const [x, y, w] = [Math.cos(turn) * r, (Math.sin(turn) * r) / 2, Math.sin(turn) * r * 0.24];
      // Angles below 1.2 lie on the right, where the windows are darker.
      patch(g, x - w / 2, y - h * 0.62, w, h * 0.5, turn < 1.2 ? '#b58f4c' : '#f2cf86', true);
    }
  });
/**
 * The second tier stands at 12 and is 12 high, so the drum begins at 24. Each piece of the drum is
 * sunk a little into the one below, which leaves no slit: the lower roof sits at 48 on a wall of
 * 50, the upper wall at 63 where that roof ends at 64, and the upper roof at 88 instead of 89.
 */
const altar = group(
  spot(118),
  tier(132, 12),
  at(0, 92, steps(16, 12)),
  up(12, tier(98, 12), at(0, 68, steps(14, 12))),
  up(
    24,
    spot(52),
    drumWall(46, 50),
    up(48, roof({ a: 47, b: 47, h: 16, tiles: TILES.blue, corners: 20, around: [23, 23], lift: 0 })),
    up(63, drumWall(32, 26)),
    up(88, roof({ a: 37, b: 37, h: 44, tiles: TILES.blue, corners: 20, lift: 0 })),
    at(0, 52, sized(0.8, cauldron)),
  ),
  up(12, each(run(-40, 72, 40, 72, 78, -20), brazier)),
);

/**
 * The bamboo behind the hall comes before it in the list, the one in front after it. The two stone
 * posts at -20 and 20 mark the ends of the gap of 20 in the near wall, so they move with it.
 */
const academy = group(
  gardenWall(farSides(88, 86)),
  at(-66, -60, sized(0.9, plant('bamboo'))),
  at(
    8,
    -34,
    terrace(66, 44, 9),
    at(0, 44, steps(16, 9)),
    up(
      9,
      storeys(
        { tiles: TILES.jade, pillars: '#5b3a2a' },
        { a: 54, b: 32, h: 42, sign: '明德' },
        { a: 40, b: 21, h: 27, gable: 0.55 },
      ),
    ),
  ),
  at(-62, 46, sized(0.75, plant('bamboo', 1))),
  at(52, 50, pond(24, 20), sized(0.55, plant('lotus'))),
  at(76, 26, crag(10, 30)),
  each(run(-20, 42, 24, 30), stoneLamp),
  nearSides(88, 86, 20, (way) => gardenWall(way, 13)),
  each(run(-20, 86, 20, 86), box(4, 4, 22, STONE)),
);

const tavernFlag = group(post(112, TIMBER, 2.6), (g) => {
  // The rod slopes slightly, and the upper edge of the cloth below follows it.
  rods(g, [run(-26, -104, 4, -108)], TIMBER, 1.8);
  // The lower edge is highest in the middle, at -68 against -62 and -59, which gives the flag two
  // tails.
  shape(g, run(-25, -103, -3, -106, -3, -62, -14, -68, -25, -59), '#f6ecd2', '#2c4a78');
  write(g, '酒', -14, -86, 20, { fill: '#a8261c' });
});
/**
 * The flag, the tables and the stall are listed outside the `up` of 6, as they stand on the ground
 * and not on the terrace.
 */
const tavern = group(
  at(0, -26, terrace(84, 58, 6)),
  up(
    6,
    at(
      -14,
      -34,
      storeys(
        { tiles: TILES.red, pillars: '#6a3424' },
        { a: 56, b: 38, h: 42, sign: '醉仙楼' },
        { a: 46, b: 28, h: 36, gable: 0.55 },
      ),
    ),
    lanterns(26, 12, -64, -42, 16, 40),
    lanterns(86, 4, -54, -28, 2, 30),
    at(66, -24, cottage(15, 30, TILES.red, 26)),
    each(run(56, 20, 70, 18, 64, 30), jar()),
  ),
  at(-72, 66, tavernFlag),
  each(run(-34, 62, 8, 70), table),
  at(58, 64, stall('#c4432f', '#8a5434')),
);

/**
 * Base, label and roof follow from r, while the wall is 42 high for every r. The roof sits at 46,
 * 2 below the wall's top at 48, so that no gap shows.
 */
const granary = (r: number): Thing =>
  group(
    spot(r * 1.15),
    round(r + 2, 6, STONE),
    up(6, round(r, 42, '#e2cf9f')),
    (g) => {
      const x = -r * 0.3;
      // A diamond with its middle near -5, where the sign is written. Negative y is upwards.
      shape(g, run(x - 11, -6, x, -18, x + 11, -4, x, 8), LACQUER);
      write(g, '丰', x, -5, 12, { fill: '#2a1a10' });
    },
    up(46, roof({ a: r * 0.88, b: r * 0.88, h: r * 1.05, tiles: TILES.thatch, corners: 16, lift: 0 })),
  );
/**
 * The smaller granaries, the crates and the cart stand around the terrace on the ground. The cart
 * carries the same sacks that lie beside it, at three quarters of their size.
 */
const store = group(
  at(
    -22,
    -46,
    terrace(66, 40, 10),
    at(0, 40, steps(14, 10, STONE)),
    up(10, hall({ a: 56, b: 30, h: 46, tiles: TILES.brown, pillars: TIMBER, gable: 0.6, sign: '太仓' })),
  ),
  at(-60, 52, granary(32)),
  at(66, -46, granary(30)),
  at(62, 16, granary(30)),
  at(-4, 34, sacks),
  at(62, 62, crates),
  at(16, 72, cart(sized(0.75, sacks))),
);

/**
 * The `undefined` keeps the wall's default for its third argument, so that the tiles can be given
 * as the fourth. There is no near wall; three azaleas close the court instead.
 */
const pleasureHouse = group(
  gardenWall(farSides(86, 86), 20, undefined, TILES.plum),
  at(-62, -20, sized(0.95, plant('peach', 1))),
  at(
    14,
    -38,
    terrace(56, 42, 10, MARBLE),
    at(0, 42, steps(14, 10, MARBLE, true)),
    up(
      10,
      storeys(
        { tiles: TILES.plum, eaves: 17, lift: 17, wall: '#f8dfd6' },
        { a: 42, b: 30, h: 42, sign: '芳华' },
        { a: 27, b: 20, h: 32 },
      ),
      lanterns(28, 38, -44, -22, 22, 44),
      marbleRail(54, 40, 16),
    ),
  ),
  at(36, 52, pond(40, 26), sized(0.8, plant('lotus', 1))),
  at(-56, 54, pavilion(16, TILES.plum, 28)),
  at(78, 14, sized(0.75, plant('peach', 2))),
  each(run(-18, 82, 76, 76), sized(0.8, plant('azalea'))),
);

/**
 * The outline is widest at the top, from -13 to 9, narrow at the waist and broader again at the
 * foot, which rests on the block of 8.
 */
const anvil = group(spot(10), round(8, 8, TIMBER), (g) =>
  shape(g, run(-13, -19, 9, -19, 9, -15, 4, -13, 6, -9, -5, -9, -3, -14), '#565c66'),
);
// The chimney's mouth is where the client lets smoke rise.
const furnace = group(
  shadow(18, 18, 24),
  box(18, 18, 34, '#a8684a', courses),
  onLeft(18, gateway(9, 22, '#ff9a38'), up(1, fire)),
  up(34, box(13, 13, 10, '#9a5e44', courses), up(10, box(8, 8, 20, '#8c5640', courses, '#2a1c18'))),
  at(0, 30, (g) => patch(g, -30, -30, 60, 60, glow(g, 0, 0, 30, ['#ff9a3866', '#ff9a3800']))),
);
/**
 * The furnace's chimney ends 34 + 10 + 20 = 64 above its foot. As the client's smoke rises there,
 * a change of these heights or of the place at 84, -76 moves the mouth away from the smoke.
 */
const forge = group(
  at(
    -26,
    -30,
    terrace(62, 48, 6),
    up(
      6,
      storeys(
        { tiles: TILES.ink, pillars: '#4a3024', wall: '#cdb896' },
        { a: 52, b: 38, h: 44, rise: 24, sign: '百炼' },
        { a: 30, b: 15, h: 15, gable: 1, eaves: 11 },
      ),
    ),
  ),
  at(84, -76, furnace),
  at(-98, 44, banner('#3c4048', '铁', 96)),
  at(-88, 68, cart(crag(11, 12, '#55555c'))),
  at(-40, 58, weaponRack),
  at(80, -8, crag(16, 14, '#4a4a50')),
  at(14, 56, anvil),
  at(44, 38, brazier),
  at(40, 76, round(10, 11, PLANK, '#5f9a9a')),
  at(72, 40, weaponRack),
);

const ingot: Thing = (g) => {
  // Both ends rise to -9 and the middle dips to -6, like a boat; the bright oval then fills the
  // dip.
  shape(g, run(-9, -9, -5, 0, 5, 0, 9, -9, 0, -6), '#efb93a');
  oval(g, 0, -8, 4, 3.4, '#ffe58e', LINE);
};
/**
 * Three ingots lie below and a fourth on top of them.
 */
const hoard = group(spot(14), each(run(-6, 4, 4, -6, 6, 6), ingot), up(6, ingot));
/**
 * The near rail closes the list, so it comes after the hoards that stand behind it.
 */
const treasury = group(
  terrace(70, 70, 12, MARBLE),
  at(0, 70, steps(18, 12, MARBLE, true)),
  up(
    12,
    railing(farSides(67, 67), LACQUER),
    at(0, -4, pagoda(38, 4, '#d98a2e')),
    lanterns(26, 44, -38, 38),
    each(run(-48, 54, 48, 54, 56, -20), hoard),
    nearSides(67, 67, 20, (way) => railing(way, LACQUER)),
  ),
);

/**
 * The two lanterns hang 36 to either side of the hall's middle at -36, hence -72 and 0.
 */
const market = group(
  at(-36, -62, hall({ a: 44, b: 22, h: 40, tiles: TILES.slate, pillars: TIMBER, gable: 0.6, sign: '百货', eaves: 12 })),
  lanterns(26, -34, -72, 0),
  at(56, -62, cottage(26, 20, TILES.brown, 32)),
  at(-64, 2, stall('#3f7fb0', '#e9c24a')),
  at(66, -6, stall('#dba32c', '#7fae4c')),
  at(0, -4, stall('#c4432f', '#f09a4a')),
  at(-72, 46, sacks),
  each(run(28, 34, 40, 40), jar('#4f7f9a')),
  at(-20, 78, archway(46, 66, TILES.jade, '东市')),
  at(68, 56, stall('#41897a', '#d8483a')),
);

/**
 * The cranes are placed relative to the pond, and move with it. Both are one drawing, mirrored for
 * the second. The lamp posts stand at the ends of the near fence's gap of 20.
 */
const menagerie = group(
  railing(farSides(88, 86), '#9aa85a', 18, 11),
  at(-58, -56, sized(1.05, plant('maple', 1))),
  at(
    -8,
    -62,
    crag(36, 84, '#93a39a'),
    onLeft(12, (g) => oval(g, 6, -14, 11, 17, '#26302c')),
  ),
  at(56, -54, pavilion(19, TILES.moss)),
  at(-62, 8, crag(20, 34, '#93a39a')),
  at(44, 40, pond(32, 28), at(-6, -4, crane), at(18, 0, flipped(crane))),
  at(-12, 6, sized(1.1, beast('#c98a48', true))),
  at(-40, 54, flipped(sized(0.9, beast('#f6f0e0', true)))),
  nearSides(88, 86, 20, (way) => railing(way, '#9aa85a', 14, 11)),
  each(run(-20, 86, 20, 86), lampPost),
);

/**
 * Posts stand only along the two near sides, since the deck hides the others. They reach from -10
 * to 6, into the deck, which lies between 4 and 8; the joints between the planks are drawn on its
 * top.
 */
const pier = (a: number, b: number) =>
  group(
    each(
      [...spaced(-a, a, 22).map((u) => [u, b] as const), ...spaced(-b, b, 22).map((v) => [a, v] as const)],
      up(-10, post(16, '#54381f')),
    ),
    up(4, box(a, b, 4, PLANK, boards), up(4, joints(a, b, 6, b * 2))),
  );
/**
 * The quay and both piers are 8 high, so all goods share one `up`. Their edges meet: the quay ends
 * at -48 + 40 = -8, where the first pier begins, and that one ends at 8 + 16 = 24, where the
 * second begins. The junk lies outside the `up`, down on the water.
 */
const wharf = group(
  at(-48, -10, terrace(40, 84, 8)),
  at(8, -10, pier(16, 80)),
  at(62, -70, pier(38, 14)),
  up(
    8,
    at(-54, -44, hall({ a: 26, b: 40, h: 40, tiles: TILES.slate, pillars: TIMBER, gable: 0.55, eaves: 13 })),
    at(-76, 62, banner('#3d68a3', '漕', 84)),
    at(-52, 30, crates),
    at(-24, 58, sacks),
    at(92, -76, lampPost),
    at(50, -70, crate),
    at(10, 50, flipped(hoist(56, crate))),
    ...times(3, (i) => at(6, i * 13 - 30, jar())),
  ),
  at(66, 10, sized(1.1, junk(true))),
);

/**
 * Each drawing is made once, when the module loads. An id that isn't listed here gives
 * `undefined`.
 */
export const CIVIL: Record<number, Thing> = {
  [Id.MAINCITY]: palace,
  [Id.ALTAR]: altar,
  [Id.SCIENCE]: academy,
  [Id.HEROPUB]: tavern,
  [Id.STORE]: store,
  [Id.BEAUTYHOME]: pleasureHouse,
  [Id.FORGE]: forge,
  [Id.LOTTERY]: treasury,
  [Id.MARKET]: market,
  [Id.PET_BUILDING]: menagerie,
  [Id.WHARF]: wharf,
};
