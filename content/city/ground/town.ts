// Within the moat: streets, yards, gardens, homes and the wall.
import { dice, type Pen } from '../../brush/canvas';
import {
  at,
  each,
  group,
  inked,
  lines,
  mix,
  onLeft,
  onRight,
  oval,
  patch,
  run,
  SHADOW,
  sized,
  spaced,
  up,
} from '../kit/iso';
import { bastion, cottage, farSides, gardenWall, gateway, hall, nearSides, pavilion, plaque } from '../kit/masonry';
import { crag, type Plant } from '../kit/plants';
import { banner, cart, crates, jar, lampPost, sacks, stall, stoneLamp, well } from '../kit/props';
import { TILES } from '../kit/roof';
import { type Axis, bridge, cityGate, GATE_HALF, PIECE, wallPiece } from '../kit/works';
import {
  AVENUE_U,
  BLOCK,
  block,
  FIELD_STREET_U,
  type Floor,
  MOAT,
  type Point,
  RIVER_STREET_V,
  SITES,
  TOWN,
  WALKS,
  WALL,
} from '../layout';
import { distanceTo, lying, type Mark, pick, planted, ragged, type Stamp, stamp } from './marks';

/**
 * Turns the plan of the town into lists of marks: yards and streets that lie on the ground at
 * depth 0, and upright things whose depth comes from where they stand. Floors go through `area`,
 * which gives a painter the corner of its rectangle as the origin, while buildings and trees are
 * stamps placed by u and v. `townThings` starts from the marks of the wall and takes its choices
 * from one roll, so a call added early changes what later places get.
 */
const { u0, u1, v0, v1 } = TOWN;
const [GARDEN, QUARTER] = [block(2, -1), block(4, 0)];
const STREETS_U = [1640, 2000, 2360, 2720];
const STREETS_V = [-120, 240, 600];
/**
 * Half the width of the gap between two neighbouring blocks.
 */
const STREET = BLOCK.pitch / 2 - BLOCK.half;

const corners = (a0: number, b0: number, a1: number, b1: number) => run(a0, b0, a1, b0, a1, b1, a0, b1);
/**
 * The margin of 8 leaves room for kerbs and their shadow, which reach past the rectangle.
 */
const area = (a0: number, b0: number, a1: number, b1: number, draw: (g: Pen, w: number, h: number) => void) =>
  lying(corners(a0, b0, a1, b1), 8, (g) => {
    g.translate(a0, b0);
    draw(g, a1 - a0, b1 - b0);
  });

function flagstones(g: Pen, w: number, h: number, colour: string, size: number): void {
  const roll = dice(`flags ${w} ${h}`);
  patch(g, 0, 0, w, h, mix(colour, '#5a5040', 0.2));
  const rows = spaced(0, h, size);
  // The first entry is sliced off, so rows[row] is the upper edge of a row and y its lower edge.
  // Odd rows start half a stone early: with size 16 a stone is 22.4 long and x begins at -11.2,
  // and `from` cuts off what lies outside.
  for (const [row, y] of rows.slice(1).entries()) {
    for (let x = row % 2 ? -size * 0.7 : 0; x < w; x += size * 1.4) {
      const from = Math.max(0, x);
      g.fillStyle = mix(colour, roll() < 0.6 ? '#fff8e4' : '#8f9478', roll() * 0.24);
      g.fillRect(from + 0.4, rows[row] + 0.4, Math.min(w, x + size * 1.4) - from - 0.8, y - rows[row] - 0.8);
    }
  }
}

function kerb(g: Pen, w: number, h: number): void {
  for (const [shift, colour, width] of [
    [1.2, '#5a524066', 5],
    [0, '#ebe3cb', 3.6],
  ] as const) {
    g.beginPath();
    g.rect(shift, shift, w, h);
    // `inked` fills before it draws the edge, so the fill must be clear or the kerb would cover
    // its floor.
    inked(g, '#00000000', colour, width);
  }
}

const FLOORS: Record<Floor, (g: Pen, side: number) => void> = {
  stone(g, side) {
    flagstones(g, side, side, '#d9cfb4', 19);
    for (const r of [52, 44, 16]) oval(g, side / 2, side / 2, r, r, r === 44 ? '#e2d9c0' : '#c9bd9e', '#8a7c5c77');
  },
  sand(g, side) {
    const roll = dice('sand');
    patch(g, 0, 0, side, side, '#dcc896');
    for (let i = 0; i < 90; i++) {
      // The first 20 dabs are broad and faint, the other 70 are grains. Centres keep 20 from the
      // edge and no radius is above 20, so the sand stays within its yard.
      const r = i < 20 ? 8 + roll() * 12 : 1.2;
      oval(g, 20 + roll() * (side - 40), 20 + roll() * (side - 40), r, r, i < 20 ? '#b99c6218' : '#8a704466');
    }
  },
  lawn(g, side) {
    patch(g, 0, 0, side, side, '#b4c488');
    for (const y of spaced(side * 0.45, side - 10, 17))
      oval(g, side / 2 + Math.sin(y / 22) * 7, y, 9, 6, '#e2d9c0', '#6a624a77');
  },
};

const yardHalf = ({ reach }: (typeof SITES)[number]) => (reach[0] > 220 ? 142 : 106);

/** The yards of all buildings, also of those outside the wall. */
export const yards = (): Mark[] =>
  Object.values(SITES).flatMap((site) => {
    const [
      {
        at: [u, v],
        floor,
      },
      half,
    ] = [site, yardHalf(site)];
    if (!floor) return [];
    // The path runs on from the near side of the yard. A large yard leaves it 165 - 142 = 23, and
    // a small one beyond u1 gets 172 - 106 = 66.
    return [
      area(u - 20, v + half, u + 20, v + (half > 110 ? 165 : u > u1 ? 172 : BLOCK.half + 3), (g, w, h) =>
        flagstones(g, w, h, '#dfd6bc', 13),
      ),
      area(u - half, v - half, u + half, v + half, (g, side) => {
        FLOORS[floor](g, side);
        // The kerb comes after the floor, to cover the ragged ends of the paving.
        kerb(g, side, side);
      }),
    ];
  });

function pond([u, v]: Point): Mark {
  const shore = (r: number) =>
    spaced(0, Math.PI * 2, 0.12).map((turn): Point => {
      // Noise is read along a circle, so the shore meets itself. It lies between 0.62 and 1.32
      // times r from the middle.
      const far = r * (0.62 + 0.7 * ragged(Math.cos(turn) * 0.8 + 4, Math.sin(turn) * 0.8 + 9));
      return [u + Math.cos(turn) * far, v + Math.sin(turn) * far];
    });
  return lying([[u, v]], 150, (g) => {
    for (const [r, colour] of [
      [116, '#cfc7a6'],
      [108, '#6a9f98'],
      [100, '#7fb3aa'],
      [70, '#93c2b6'],
    ] as const) {
      // `lines` leaves its path on the pen and the next call fills that same path, so nothing may
      // begin a new path between the two. The fill then hides the inner half of the stroke.
      lines(g, [shore(r)], r === 108 ? '#3d4a4088' : colour, 2.5);
      inked(g, colour, null);
    }
  });
}

export function townFloor(): Mark[] {
  const streets = [
    ...STREETS_U.map((u) => [u - STREET, v0, u + STREET, v1] as const),
    ...STREETS_V.map((v) => [u0 + 120, v - STREET, u1, v + STREET] as const),
    [AVENUE_U - 46, RIVER_STREET_V, AVENUE_U + 46, v1 + 50] as const,
  ];
  // The paving is cut into short stretches, so that a tile draws only the stones that it shows.
  const paving = streets.flatMap(([a0, b0, a1, b1]) => {
    const alongU = a1 - a0 > b1 - b0;
    const cuts = alongU ? spaced(a0, a1, 224) : spaced(b0, b1, 224);
    const pave = (g: Pen, w: number, h: number) => flagstones(g, w, h, '#d8cdb0', 16);
    return cuts.slice(1).map((to, i) => (alongU ? area(cuts[i], b0, to, b1, pave) : area(a0, cuts[i], a1, to, pave)));
  });
  const shade = (g: Pen, w: number, h: number) => {
    // Three thin sheets overlap from the wall outwards, across the shorter side. The half next to
    // the wall gets all three and the outermost quarter only one, which softens the edge.
    for (const part of [1, 0.75, 0.5]) patch(g, 0, 0, w > h ? w : w * part, w > h ? h * part : h, `${SHADOW}16`);
  };
  // These all have depth 0, so their order here is what tells them apart. Kerbs come before the
  // paving, so that at a crossing the stones of one street cover the kerb of the other.
  return [
    area(u0, v0, u1, v1, (g, w, h) => patch(g, 0, 0, w, h, '#a3b27044')),
    ...streets.map(([a0, b0, a1, b1]) => area(a0 - 2, b0 - 2, a1 + 2, b1 + 2, kerb)),
    ...paving,
    area(AVENUE_U - 13, RIVER_STREET_V - STREET, AVENUE_U + 13, v1, (g, w, h) => {
      flagstones(g, w, h, '#ece4cd', 26);
      lines(g, [run(0, 0, 0, h), run(w, 0, w, h)], '#a8543c99', 2);
    }),
    area(QUARTER[0] - 136, QUARTER[1] - 136, QUARTER[0] + 136, QUARTER[1] + 148, (g, w, h) =>
      flagstones(g, w, h, '#d6c9a6', 14),
    ),
    pond(GARDEN),
    ...[u0, u1].map((u) => area(u + WALL.half, v0, u + WALL.half + 34, v1, shade)),
    ...[v0, v1].map((v) => area(u0, v + WALL.half, u1, v + WALL.half + 10, shade)),
  ];
}

const HOME = [130, 130, 130, 70] as const;
const SMALL = [50, 90, 56, 30] as const;

export const HOMES: readonly Stamp[] = [
  cottage(32, 20),
  cottage(20, 32),
  group(at(-8, -6, cottage(28, 19, TILES.ink, 31)), at(32, 16, jar())),
  group(at(0, -14, cottage(30, 18)), gardenWall(run(30, 6, 30, 30), 13), gardenWall(run(-30, 30, 8, 30), 13)),
].map((home) => stamp(HOME, home));

const mansion = stamp(
  HOME,
  group(
    gardenWall(farSides(54, 52), 16),
    at(0, -26, cottage(40, 19, TILES.slate, 32)),
    at(-36, 22, cottage(13, 20, TILES.slate, 24)),
    at(26, 20, jar('#4f7f9a')),
    nearSides(54, 52, 12, (way) => gardenWall(way, 14)),
  ),
);
/**
 * The names on the left must keep the order of the list below, as they are matched by position
 * alone.
 */
const [lamp, stoneLight, townWell, goods, wagon, booth] = [
  lampPost,
  stoneLamp,
  well,
  crates,
  cart(sized(0.75, sacks)),
  stall('#3f7fb0', '#f09a4a'),
].map((thing) => stamp(SMALL, thing));

function wall(): Mark[] {
  const REACH = [170, 230, 170, 90] as const;
  const pieces = { u: stamp([60, 96, 60, 30], wallPiece('u')), v: stamp([60, 96, 60, 30], wallPiece('v')) };
  const flag = banner('#c23a28', '', 56);
  const tower = stamp(REACH, bastion(40, 40, 66, hall({ a: 22, b: 22, h: 34, tiles: TILES.slate })));
  const buttress = stamp(REACH, bastion(27, 27, 62, flag));
  // The first gate is long in u and shows its arch to the lower left, for a wall along u. The
  // second is the same turned for a wall along v, with its arch to the lower right.
  const [fieldGate, riverGate] = [
    group(
      bastion(56, 28, 66, each(run(-40, 0, 40, 0), flag)),
      onLeft(28, gateway(18, 42), up(55, plaque('丰乐门', 10))),
    ),
    group(
      bastion(28, 56, 66, each(run(0, -40, 0, 40), flag)),
      onRight(28, gateway(18, 42), up(55, plaque('通津门', 10))),
    ),
  ].map((gate) => stamp(REACH, gate));
  // `where` is the middle of a stop along its side, and `half` is how far it takes the place of
  // plain wall to either side.
  type Stop = readonly [where: number, half: number, what: Stamp];
  const side = (axis: Axis, line: number, stops: readonly Stop[]): Mark[] => {
    const place = (d: number): Point => (axis === 'u' ? [d, line] : [line, d]);
    // Stops must be given by rising `where`, as wall is only filled in forwards, from the end of
    // one stop to the start of the next. A stop out of order would leave a gap without wall.
    const all: Stop[] = [[axis === 'u' ? u0 : v0, 40, tower], ...stops, [axis === 'u' ? u1 : v1, 40, tower]];
    return all.slice(0, -1).flatMap(([where, half, what], i) => {
      // The first stop is a corner tower, and the last is never reached here. Both are left out
      // because the four corners are placed once, below; otherwise neighbouring sides would draw
      // them twice.
      const marks = i ? [what(place(where))] : [];
      const [next, nextHalf] = all[i + 1];
      // Between the buttresses at 1676 and 2150, pieces start from 1703 and go on while d is below
      // 2123. On either axis the u and v of the next stop add up to next + line, so half of that,
      // less 1, sorts a piece just behind it.
      for (let d = where + half; d < next - nextHalf; d += PIECE) {
        const piece = pieces[axis](place(d + PIECE / 2));
        // The last piece of wall may reach far into the bastion, which has to be drawn over it.
        marks.push({ ...piece, depth: Math.min(piece.depth, (next + line) / 2 - 1) });
      }
      return marks;
    });
  };
  const buttresses = (...places: number[]) => places.map((where): Stop => [where, 27, buttress]);
  return [
    ...corners(u0, v0, u1, v1).map(tower),
    ...side('u', v0, buttresses(1676, 2150, 2624)),
    ...side('v', u0, buttresses(16, 490)),
    ...side('u', v1, [
      [AVENUE_U, GATE_HALF, stamp(REACH, cityGate(group()))],
      ...buttresses(1950),
      [FIELD_STREET_U, 56, fieldGate],
      ...buttresses(2742),
    ]),
    ...side('v', u1, [...buttresses(-164), [RIVER_STREET_V, 56, riverGate], ...buttresses(622)]),
    ...[AVENUE_U, FIELD_STREET_U].map((u) => stamp(HOME, bridge('v', 54, 28, 17, 1))([u, v1 + MOAT + 4])),
    stamp(HOME, bridge('u', 54, 28, 17, 1))([u1 + MOAT, RIVER_STREET_V]),
  ];
}

/** Whether walkers would be drawn over the crown of a tree that stands here. */
export const hidesAWalk = ([u, v]: Point): boolean =>
  Object.values(WALKS).some((way) => [10, 45].some((back) => distanceTo(way, [u - back, v - back]) < 22));

/**
 * Repeats are weights: peach, willow and elm each have 2 chances in 11, the others 1.
 */
const TREES: readonly Plant[] = [
  'peach',
  'willow',
  'pine',
  'elm',
  'maple',
  'peach',
  'bamboo',
  'elm',
  'willow',
  'plum',
  'camphor',
];

export function townThings(): Mark[] {
  const roll = dice('town');
  const marks = wall();
  const shrub = (place: Point) =>
    planted(pick(['bush', 'azalea', 'bush'] as const, roll), Math.floor(roll() * 2), place);
  // A tree that would hide a walk becomes a low shrub in the same place. Its kind has been picked
  // by then, so the roll moves on either way, and the shrub takes two more.
  const tree = (place: Point, kind = pick(TREES, roll), age = 0) =>
    marks.push(hidesAWalk(place) ? shrub(place) : planted(kind, age, place));
  const from = ([u, v]: Point, ...offsets: number[]) => run(...offsets).map(([du, dv]): Point => [u + du, v + dv]);

  for (const site of Object.values(SITES)) {
    // Sites without a floor have no yard to plant, and the places below are measured for the small
    // yards, with a half side of 106.
    if (!site.floor || yardHalf(site) > 110) continue;
    for (const place of from(site.at, -104, 130, 130, -104, -128, 20, 20, -128, -128, -70, -70, -128)) tree(place);
    marks.push(...from(site.at, 62, 130, 96, 130, 130, 126, 130, -50, -128, 90, 90, -128).map(shrub));
    // These two stand on either side of the path, which reaches 20 from its middle.
    marks.push(...from(site.at, -32, 136, 32, 136).map(site.floor === 'sand' ? shrub : stoneLight));
  }

  for (const v of spaced(310, 900, 74)) {
    // Keeps the row clear of the cross street at 600. The even steps are 73.75, so it is the place
    // at 605 that falls out.
    if (Math.abs(v - 600) < 45) continue;
    marks.push(lamp([AVENUE_U - 54, v]), stoneLight([AVENUE_U + 56, v]));
    tree([AVENUE_U + 118, v + 10], 'peach');
    // The steps leave fractions, so the remainder is not just 0 or 1. Plums come at 383.75, 457.5
    // and 531.25, and the other places get peaches.
    tree([AVENUE_U - 84, v + 20], v % 2 > 1 ? 'plum' : 'peach');
  }
  // The cross streets begin 120 from u0, which leaves this strip free for a row of eight homes.
  for (const v of spaced(300, 930, 90)) marks.push(pick(HOMES, roll)([u0 + 78, v]));
  for (const v of spaced(-450, 210, 60))
    tree(
      [u0 + 62 + roll() * 24, v],
      pick(['pine', 'pine', 'maple', 'camphor'] as const, roll),
      1 + Math.floor(roll() * 2),
    );
  for (const u of spaced(u0 + 150, u1 - 90, 70)) {
    if (STREETS_U.every((street) => Math.abs(street - u) > 44)) tree([u, v0 + 52], undefined, 1);
  }

  const [gu, gv] = GARDEN;
  // The index gives the three lotuses the ages 0, 1 and 2, and gives the quarter the second and
  // third of HOMES. More places in either list would need ages up to 3 at most, or more homes.
  marks.push(
    stamp(HOME, pavilion(19, TILES.jade))([gu - 40, gv - 74]),
    stamp(SMALL, crag(18, 52))([gu + 70, gv - 84]),
    stamp(SMALL, crag(12, 16))([gu + 84, gv + 70]),
    ...from(GARDEN, -20, 30, 36, -4, 20, 56).map((place, i) => planted('lotus', i, place)),
    ...from(GARDEN, -110, -110, -118, 10, 124, -70).map((place) => planted('willow', 1, place)),
    ...from(GARDEN, -96, 112, 30, -124).map((place) => planted('peach', 1, place)),
    ...from(GARDEN, 0, 128, 120, 120, 128, 30).map(shrub),
    ...from(QUARTER, -76, -76, 70, -76).map(mansion),
    ...from(QUARTER, -90, 40, 84, 30).map((place, i) => HOMES[i + 1](place)),
    townWell([QUARTER[0], QUARTER[1] + 50]),
    goods([QUARTER[0] - 120, QUARTER[1] + 112]),
    wagon([QUARTER[0] + 4, QUARTER[1] + 124]),
    booth([QUARTER[0] - 50, QUARTER[1] + 116]),
    planted('ginkgo', 1, [QUARTER[0] + 60, QUARTER[1] + 110]),
  );
  return marks;
}
