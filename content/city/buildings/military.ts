// The barracks, the grounds for drill and duel, the gatehouse and the prison.
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { write } from '../../brush/shapes';
import {
  at,
  box,
  each,
  type Facing,
  flat,
  flipped,
  group,
  inked,
  lines,
  onLeft,
  oval,
  run,
  sized,
  spaced,
  type Thing,
  up,
} from '../kit/iso';
import {
  archway,
  bastion,
  boards,
  courses,
  farSides,
  gardenWall,
  gateway,
  hall,
  LACQUER,
  MARBLE,
  nearSides,
  PLANK,
  palisade,
  plaque,
  post,
  railing,
  STONE,
  steps,
  storeys,
  TIMBER,
  terrace,
  watchtower,
} from '../kit/masonry';
import {
  banner,
  beast,
  brazier,
  cart,
  crates,
  drum,
  dummy,
  haystack,
  lantern,
  mat,
  sacks,
  shield,
  target,
  tent,
  weaponRack,
} from '../kit/props';
import { TILES } from '../kit/roof';
import { cityGate, GATE_HALF, PIECE, wallPiece } from '../kit/works';

/**
 * Matched by position, so the order of the values counts.
 */
const [RED, GREEN, BLUE, YELLOW] = ['#c23a28', '#3f8a55', '#3566a8', '#d9a02c'];

/**
 * The shared frame of two camps. What is passed in goes between the far and the near fence, so
 * that the near one stands in front of it. The last two digits of the mat's colour are its alpha,
 * 0.4, which lets the ground show through.
 */
const stockade = (...within: Thing[]) =>
  group(
    mat(88, 86, '#c9a86a66'),
    palisade(farSides(88, 86)),
    ...within,
    nearSides(88, 86, 24, (way) => palisade(way, 14)),
  );

/**
 * The white line is the mark from which to shoot: it lies at 56, and the targets at 6 stand 50
 * away. The banner is listed after the stockade because it stands on its front corner, before the
 * fence.
 */
const archers = group(
  stockade(
    at(
      -30,
      -50,
      terrace(50, 32, 6),
      up(6, hall({ a: 42, b: 24, h: 40, tiles: TILES.moss, pillars: TIMBER, gable: 0.55, sign: '神射' })),
    ),
    at(62, -60, watchtower(72, TILES.moss)),
    at(-56, 38, tent(28, GREEN)),
    each(run(22, 6, 46, 6, 70, 6), target),
    at(
      54,
      56,
      flat((g) => lines(g, [run(-28, 0, 26, 0)], '#fff6dc', 2)),
    ),
  ),
  at(-88, 86, banner(GREEN, '弓', 80)),
);

/**
 * The shields lean outside the near fence, at 90 against its 86. They form two groups of three and
 * leave out the middle, where the fence has its gap.
 */
const infantry = group(
  stockade(
    at(
      0,
      -46,
      terrace(68, 36, 9),
      at(0, 36, steps(14, 9, STONE)),
      up(9, hall({ a: 58, b: 27, h: 44, tiles: TILES.ink, sign: '虎贲' })),
    ),
    at(-58, 36, tent(28, RED)),
    at(58, 30, tent(28, RED)),
    at(2, 36, weaponRack),
  ),
  each(run(-74, 90, -56, 90, -40, 90, 42, 90, 58, 90, 74, 90), shield),
  each(run(-88, 86, 84, -66), banner(RED, '步', 80)),
);

/**
 * Has the measures of `stockade` but rails instead of a palisade, so it builds its frame itself.
 * The stable is open: mat and horse come before the hall, whose pillars and roof then stand in
 * front of them. A change of the camps' size has to be made here too.
 */
const cavalry = group(
  mat(88, 86, '#c9a86a66'),
  railing(farSides(88, 86), PLANK, 18, 20),
  at(-40, -54, terrace(44, 30, 6), up(6, hall({ a: 36, b: 23, h: 44, tiles: TILES.blue, gable: 0.55, sign: '骁骑' }))),
  at(
    50,
    -60,
    mat(34, 20, '#d9b860'),
    at(0, 12, sized(0.85, beast('#5a4034'))),
    hall({ a: 32, b: 16, h: 36, tiles: TILES.thatch, pillars: TIMBER, open: true, eaves: 8, gable: 0.4, lift: 2 }),
  ),
  each(run(-70, 14, -66, 44), haystack),
  at(68, 0, box(5, 18, 7, TIMBER, boards, '#d9b860')),
  at(-6, 22, sized(1.15, beast('#f3ecdc'))),
  at(48, 44, flipped(sized(1.15, beast('#9a5630')))),
  nearSides(88, 86, 24, (way) => railing(way, PLANK, 15, 20)),
  at(-88, 86, banner(BLUE, '骑', 80)),
);

const ring = (r: number, colour: string, text: string): Thing =>
  flat((g) => {
    // An outer circle and a thinner one inside it: for r = 38 they have radii of 38 and about
    // 32.7.
    for (const part of [1, 0.86]) {
      // Without a new path, the second turn would draw the first circle once more and join the two
      // with a line.
      g.beginPath();
      g.arc(0, 0, r * part, 0, Math.PI * 2);
      // The fill is fully transparent, so the mat stays visible within the ring.
      inked(g, '#00000000', colour, part === 1 ? 3 : 1.2);
    }
    write(g, text, 0, 0, r * 1.25, { fill: colour });
  });

/**
 * The hall is open, so the dark seat is listed before it and shows between its pillars. The four
 * short posts alternate between left and right, as stepping posts do.
 */
const training = group(
  mat(88, 86, '#e6cf98', '#a88a56'),
  railing(farSides(88, 86), LACQUER, 14, 18),
  each(run(-84, -30, -84, -80), banner(YELLOW, '', 70)),
  at(
    -4,
    -58,
    terrace(54, 26, 16),
    at(0, 26, steps(14, 16, STONE, true)),
    up(
      16,
      at(0, -6, box(14, 6, 12, '#6a3424')),
      hall({ a: 36, b: 17, h: 44, tiles: TILES.red, open: true, gable: 0.55, sign: '演武' }),
    ),
  ),
  at(70, -64, drum),
  at(84, -84, banner(YELLOW, '', 70)),
  at(2, 34, ring(38, '#a8442e', '武')),
  each(run(-68, 2, -68, 32, -68, 62), dummy),
  at(68, -14, weaponRack),
  each(run(62, 28, 76, 38, 60, 50, 76, 62), post(12, PLANK, 6)),
  nearSides(88, 86, 26, (way) => railing(way, LACQUER, 12, 18)),
);

/**
 * The rails run 4 inside the terrace's edges, 74 by 68 in 78 by 72, and their gap of 22 is a
 * little wider than the steps of 20. The braziers are outside the `up`, since they flank the foot
 * of the steps on the ground.
 */
const arena = group(
  terrace(78, 72, 22, '#b9ae96'),
  at(0, 72, steps(20, 22, STONE, true)),
  up(
    22,
    mat(66, 60, '#b8402e', '#e8c46e'),
    at(0, 8, ring(40, '#f3d48b', '擂')),
    railing(farSides(74, 68), '#6a3424', 14, 24),
    at(-74, -68, banner(YELLOW)),
    at(0, -64, archway(50, 78, TILES.ink, '群英会')),
    at(-74, 68, banner(BLUE, '龙')),
    at(74, -68, banner(RED, '虎')),
    each(run(-56, -28, 58, -36), drum),
    nearSides(74, 68, 22, (way) => railing(way, '#6a3424', 12, 24)),
  ),
  each(run(-36, 86, 36, 86), brazier),
);

/**
 * Two terraces, one on the other, so the hall stands at 22 + 26 = 48. The upper terrace and its
 * near rail are both shifted by -20 and must be moved together. Each rail runs 3 inside its edge,
 * with a gap 2 wider than the steps before it. The lower near rail comes after everything on the
 * upper terrace, because it stands in front of it.
 */
const rostrum = group(
  terrace(82, 70, 22),
  at(0, 70, steps(20, 22, MARBLE, true)),
  up(
    22,
    railing(farSides(79, 67)),
    at(0, -20, terrace(52, 42, 26), at(0, 42, steps(16, 26, MARBLE, true))),
    up(
      26,
      at(0, -24, drum, hall({ a: 30, b: 26, h: 46, tiles: '#6f5a9a', open: true, gable: 0.5, sign: '点将' })),
      at(
        0,
        -20,
        nearSides(49, 39, 18, (way) => railing(way)),
      ),
    ),
    each(run(-72, 58, 72, -60), banner('#7a3a9c', '帅', 84)),
    each(run(-36, 52, 36, 52), brazier),
    nearSides(79, 67, 22, (way) => railing(way)),
  ),
);

const DUNGEON = '#7f8280';
/**
 * Each d sets one bar on either near side: -6 gives the points -6, 12 and 12, -6. The lid sits at
 * 26, the height of the bars.
 */
const cage = group(
  box(13, 13, 3, TIMBER),
  each(
    spaced(-12, 12, 6).flatMap((d) => run(d, 12, 12, d)),
    post(26, TIMBER, 1.4),
  ),
  up(26, box(14, 14, 3, TIMBER, undefined, PLANK)),
);
const barred: Facing = (g, half, h, front) => {
  // The stones go first, as the windows are painted over them.
  courses(g, half, h, front);
  // Windows keep 14 away from both ends of the wall and are 26 apart. Where half the wall is 52,
  // they lie at -38, -12 and 14; the next, at 40, would be past the limit of 38.
  for (const x of spaced(-half + 14, half - 14, 26)) {
    oval(g, x, -h * 0.5, 6, 7, '#1e1c20');
    lines(
      g,
      [-3, 0, 3].map((d) => run(x + d, -h * 0.5 - 6, x + d, -h * 0.5 + 6)),
      '#9a9a94',
    );
  }
};
/**
 * The near wall is built from single pieces instead of `nearSides`, since the gate is a building
 * of its own within it. The gate reaches from -26 to 26, and the pieces of wall on its two sides
 * end there or just beside it. They are 24 high, lower than the 34 of the far wall, so the yard
 * with its cages stays in view.
 */
const prison = group(
  mat(84, 80, '#5a5a5244'),
  gardenWall(farSides(84, 80), 34, DUNGEON, TILES.ink),
  at(
    -20,
    -36,
    bastion(
      52,
      36,
      48,
      hall({ a: 34, b: 20, h: 24, tiles: '#3a3c44', pillars: '#33261f', wall: DUNGEON, eaves: 12 }),
      barred,
      DUNGEON,
    ),
  ),
  at(62, -58, watchtower(66, '#3a3c44')),
  each(run(-56, 36, 52, 20), cage),
  gardenWall(run(-84, 80, -26, 80), 24, DUNGEON, TILES.ink),
  gardenWall(run(84, -80, 84, 80), 24, DUNGEON, TILES.ink),
  at(0, 78, box(26, 8, 50, DUNGEON, courses, TILES.ink), onLeft(8, gateway(12, 30, '#33302e'), up(42, plaque('狱')))),
  gardenWall(run(28, 80, 84, 80), 24, DUNGEON, TILES.ink),
  each(run(-30, 94, 30, 94), brazier),
);

/**
 * The rear left banner comes before the tower, which may cover it; the other three corners follow
 * after the tower and its lanterns.
 */
export const gatehouse = cityGate(
  group(
    at(-94, -34, banner(RED, '', 70)),
    storeys({ tiles: TILES.slate, eaves: 17 }, { a: 66, b: 24, h: 42 }, { a: 50, b: 17, h: 27, gable: 0.55, rise: 34 }),
    ...[-56, -28, 28, 56].map((u) => at(u, 32, up(30, lantern))),
    each(run(-94, 34, 94, -34, 94, 34), banner(RED, '', 62)),
  ),
);

/**
 * The plinth is 9 + 9 = 18 high. The client's standard has to meet its top, so neither its place
 * at -3, 3 nor its height can change here alone.
 */
const expedition = group(
  mat(88, 86, '#c9a86a55'),
  at(-30, -84, banner(RED, '', 84)),
  at(-62, -22, tent(29, BLUE)),
  at(30, -54, tent(48, RED, '#f0d590')),
  // The client raises the waving standard on this plinth.
  at(-3, 3, terrace(17, 17, 9), up(9, box(9, 9, 9, MARBLE))),
  at(-70, 34, crates),
  at(70, 12, cart(sized(0.75, sacks))),
  at(56, 54, sized(1.1, beast('#3d3230'))),
  at(-10, 80, archway(44, 62, TILES.red, '出征')),
  at(-82, 80, banner(YELLOW, '', 80)),
  at(80, 78, brazier),
);

/**
 * The piece of wall at the gate is placed by its middle: half a piece beyond `GATE_HALF`, so that
 * its end touches the gate.
 */
export const MILITARY: Record<number, Thing> = {
  [Id.CAMP]: archers,
  [Id.INFANTRY_CAMP]: infantry,
  [Id.CAVALRY_CAMP]: cavalry,
  [Id.PRODUCE_TRAINING]: training,
  [Id.ARENA]: arena,
  [Id.UPGRADE_QUALITY_SCHOOL]: rostrum,
  [Id.PRISON]: prison,
  // The ground's picture already has the wall, and lies below this one. But the piece of wall beside the gate stands in
  // front of the gate, so it is drawn here again.
  [Id.WALL]: group(gatehouse, at(GATE_HALF + PIECE / 2, 0, wallPiece('u'))),
  [Id.EXPEDITION]: expedition,
};
