// What stands under the roofs: terraces, steps, halls, walls and gates.
import { dice } from '../../brush/canvas';
import { fade, write } from '../../brush/shapes';
import type { Point } from '../layout';
import {
  at,
  box,
  dim,
  each,
  type Facing,
  flat,
  group,
  inked,
  lines,
  lit,
  onLeft,
  oval,
  patch,
  rods,
  run,
  seen,
  shadow,
  spaced,
  type Thing,
  times,
  up,
} from './iso';
import { type Roof, roof, TILES } from './roof';

/**
 * Builds walls, halls, gates and towers as functions that take sizes and return a drawing, so
 * nothing is painted until a pen is passed in. Larger things are put together from boxes, posts
 * and roofs, raised with `up` and moved with `at`, while a `Facing` paints the two visible sides
 * of a box. There is no sorting between the parts of a group: what is listed later covers what
 * came before, so far parts have to come first.
 */
export const STONE = '#c4bca6';
export const MARBLE = '#e9e2cf';
export const BRICK = '#b3aa92';
const PLASTER = '#f0e6cc';
export const LACQUER = '#b53a28';
export const TIMBER = '#7c5334';
export const PLANK = '#b58a55';

/**
 * Courses are 8 high, and the last is cut short: at h = 66 it is only 2. Upright joints are 18
 * apart and shift by 9 in every other course. One roll per joint darkens a fifth of the stones and
 * lightens another fifth.
 */
export const courses: Facing = (g, half, h) => {
  const roll = dice(`courses ${half} ${h}`);
  const joints: Point[][] = [];
  for (let y = 0; y < h; y += 8) {
    const top = Math.min(h, y + 8);
    joints.push(run(-half, -y, half, -y));
    for (let x = -half + (y % 16 ? 9 : 18); x < half; x += 18) {
      joints.push(run(x, -y, x, -top));
      const tint = roll();
      if (tint < 0.4) patch(g, x, -top, Math.min(18, half - x), top - y, tint < 0.2 ? '#2a30281a' : '#fff6dc26');
    }
  }
  lines(g, joints, '#3a342a3a', 0.8);
  patch(g, -half, -h, half * 2, h, fade(g, h, ['#44583400', '#44583400', '#44583450'], 'y', -h));
};

export const boards: Facing = (g, half, h) => {
  const gaps = spaced(-half, half, 6).map((x) => run(x, 0, x, -h));
  lines(g, gaps, '#2e1c1055', 0.8);
};

/** Joints between flagstones or planks. */
export const joints = (a: number, b: number, alongU: number, alongV = alongU): Thing =>
  flat((g) => {
    const across = spaced(-a, a, alongU).map((u) => run(u, -b, u, b));
    lines(g, [...across, ...spaced(-b, b, alongV).map((v) => run(-a, v, a, v))], '#4a3f2c30', 0.8);
  });

/**
 * The shadow stops growing at a height of 24, so that a tall terrace does not darken the ground
 * far around it.
 */
export const terrace = (a: number, b: number, h: number, colour = STONE): Thing =>
  group(shadow(a, b, Math.min(h, 24)), box(a, b, h, colour, courses), up(h, joints(a, b, 18)));

/** Steps that lead down to the lower left, beginning at the place where they are put. */
export function steps(half: number, h: number, colour = MARBLE, carpet = false): Thing {
  // There are at least two steps. With h = 20 there are five, of the heights 20, 16, 12, 8 and 4.
  // Each is a full box from the ground up, drawn from the highest to the lowest, so a nearer step
  // covers the foot of the one behind.
  const count = Math.max(2, Math.round(h / 4));
  const tread = (i: number) => {
    const height = (h * (count - i)) / count;
    const cloth = carpet ? [box(half * 0.4, 2.2, height, LACQUER, undefined, '#cf5238')] : [];
    return at(0, i * 4.4 + 2.2, box(half, 2.2, height, dim(colour, 0.14), undefined, lit(colour)), ...cloth);
  };
  const cheeks = [-half, half].map((u) => [seen(u, 0, h + 3), seen(u, count * 4.4, 3)]);
  return group(...times(count, tread), (g) => rods(g, cheeks, lit(colour), 3));
}

/** Posts and rails along a way over the ground. */
export const railing =
  (way: readonly Point[], colour = MARBLE, h = 10, gap = 14): Thing =>
  (g) => {
    const rails = [0.35, 0.78].map((part) => way.map(([u, v]) => seen(u, v, h * part)));
    const posts = along(way, gap).map(([u, v]) => [seen(u, v), seen(u, v, h)]);
    rods(g, rails, colour, 1.3);
    rods(g, posts, colour, 2.2);
  };

/** Points at about this distance from each other. */
export const along = (way: readonly Point[], gap: number): Point[] =>
  way.slice(1).flatMap(([u, v], i) => {
    const [fromU, fromV] = way[i];
    // The gap becomes a share of the length and is rounded to fit: a stretch of 100 with a gap of
    // 14 gets 7 equal steps and 8 points. Both ends are included, so a bend in the way appears
    // twice.
    const length = Math.hypot(u - fromU, v - fromV);
    return spaced(0, 1, gap / length).map((t): Point => [fromU + (u - fromU) * t, fromV + (v - fromV) * t]);
  });

/** The two far sides of a yard, and its two near sides with a gap to enter by. */
export const farSides = (a: number, b: number) => run(-a, b, -a, -b, a, -b);
/**
 * `gap` is half the opening: 12 leaves 24 free in the middle of the lower left side.
 */
export const nearSides = (a: number, b: number, gap: number, fence: (way: Point[]) => Thing): Thing =>
  group(fence(run(-a, b, -gap, b)), fence(run(a, -b, a, b)), fence(run(gap, b, a, b)));

export const palisade =
  (way: readonly Point[], h = 26): Thing =>
  (g) => {
    const roll = dice('stakes');
    const stakes = along(way, 5.5).map((place) => seen(...place));
    // Sorted from far to near, so that each stake overlaps the ones behind it, whichever way the
    // fence was given.
    for (const [x, y] of stakes.sort((p, q) => p[1] - q[1])) {
      const top = y - h - roll() * 4;
      g.beginPath();
      // On an empty path the first `lineTo` only sets the starting point, so no `moveTo` is
      // needed.
      for (const [px, py] of run(x - 2.7, y, x - 2.7, top + 5, x, top, x + 2.7, top + 5, x + 2.7, y)) g.lineTo(px, py);
      inked(g, dim(PLANK, roll() * 0.3), '#3a281a99', 0.8);
    }
    lines(g, [way.map(([u, v]) => seen(u, v, h * 0.5))], '#4d3320', 1.8);
  };

/** A plastered wall with a coping of tiles; each stretch runs along u or v. */
export const gardenWall = (way: readonly Point[], h = 22, colour = PLASTER, tiles = TILES.slate): Thing =>
  group(
    ...way.slice(1).map(([u, v], i) => {
      // The 2 that is added gives a straight stretch its thickness of 4 and makes stretches meet
      // at corners. From (-54, 52) to (-54, -52) a is 2 and b is 54. A slanting stretch would come
      // out as a broad block.
      const [a, b] = [Math.abs(u - way[i][0]) / 2 + 2, Math.abs(v - way[i][1]) / 2 + 2];
      const plinth: Facing = (g, half) => patch(g, -half, -5, half * 2, 5, '#8f8d80');
      const coping = up(h, box(a + 2, b + 2, 3, dim(tiles, 0.1), boards, tiles));
      return at((u + way[i][0]) / 2, (v + way[i][1]) / 2, box(a, b, h, colour, plinth), coping);
    }),
  );

interface Hall extends Pick<Roof, 'gable' | 'around' | 'lift'> {
  readonly a: number;
  readonly b: number;
  /**
   * The height of wall that stays in sight below the eaves; the box behind is built taller.
   */
  readonly h: number;
  readonly tiles: string;
  readonly pillars?: string;
  readonly wall?: string;
  /** True if the hall has pillars and no walls. */
  readonly open?: boolean;
  readonly eaves?: number;
  readonly rise?: number;
  readonly sign?: string;
}

function bays({ h, pillars = LACQUER, wall = PLASTER, tiles }: Hall): Facing {
  return (g, half, whole, front) => {
    // The count is odd, so that one bay is in the middle for the door. A half side of 32 gives 3
    // bays and one of 20 gives 1.
    const count = Math.max(1, Math.round((half / 13 - 1) / 2) * 2 + 1);
    const width = (half * 2) / count;
    const top = -h + 9;
    patch(g, -half, -6, half * 2, 6, '#99927f');
    for (let i = 0; i < count; i++) {
      const x = -half + i * width + 4;
      const isDoor = front && i * 2 + 1 === count;
      const foot = isDoor ? 0 : -h * 0.3;
      // A side wall has windows only in every second bay, beginning with the second. A lone bay
      // keeps its window.
      if (!front && count > 1 && i % 2 === 0) continue;
      patch(g, x, top + 3, width - 8, foot - top - 3, isDoor ? '#35201a' : '#f2cf86', true);
      if (isDoor) {
        for (const leaf of [x, x + width - 12]) patch(g, leaf, top + 3, 4, -top - 3, dim(pillars, 0.15));
        continue;
      }
      const upright = spaced(x, x + width - 8, 4).map((bar) => run(bar, top + 3, bar, foot));
      const level = spaced(top + 3, foot, 5).map((bar) => run(x, bar, x + width - 8, bar));
      lines(g, [...upright, ...level], dim(pillars, 0.25), 0.9);
    }
    // Pillars come after doors and windows, to cover the seams between bays. They stand 2 in from
    // the corners, so their spacing is a little less than a bay.
    for (const x of spaced(-half + 2, half - 2, width)) {
      patch(g, x - 2.3, -h, 4.6, h, pillars);
      patch(g, x - 1.6, -h, 1.2, h, lit(pillars, 0.3));
    }
    // Thatch or pillars of another colour than LACQUER mark a humble house, which gets a bare beam
    // instead of the painted one with gilt studs.
    const plain = tiles === TILES.thatch || pillars !== LACQUER;
    patch(g, -half, -whole, half * 2, whole + top, plain ? dim(wall, 0.2) : '#2f6f72');
    patch(g, -half, top - 1, half * 2, 2.5, pillars);
    if (!plain) for (const x of spaced(-half + 3, half - 6, 8)) patch(g, x, top - 6, 3.5, 3, '#e8c46e');
    patch(
      g,
      -half,
      -whole,
      half * 2,
      whole,
      fade(g, whole, ['#1a1418aa', '#1a141838', '#1a141800', '#1a141800'], 'y', -whole),
    );
  };
}

/**
 * The width counts one `size` for each character, which suits square signs: three at 11 make a
 * board 41 wide. Narrow letters would leave it too broad.
 */
export const plaque =
  (text: string, size = 11): Thing =>
  (g) => {
    const half = (text.length * size) / 2 + 4;
    g.beginPath();
    g.rect(-half, -size / 2 - 2, half * 2, size + 4);
    inked(g, '#23304a', '#e8c46e', 1.4);
    write(g, text, 0, 0, size, { fill: '#fbe3a0' });
  };

export const post =
  (h: number, colour = LACQUER, width = 4): Thing =>
  (g) => {
    rods(g, [run(0, 0, 0, -h)], colour, width);
    lines(g, [run(-width / 4, 0, -width / 4, -h)], lit(colour, 0.3), width / 4);
  };

export function hall(of: Hall): Thing {
  const { a, b, h, tiles, eaves = 15, pillars = LACQUER, wall = PLASTER, sign } = of;
  // Seen from above, eaves hide as much of a wall as they stand out from it.
  const whole = h + eaves - 6;
  // A skirt around an upper storey rises 16, and a full roof grows with the shorter side: half
  // sides of 32 and 20 with eaves of 7 give 27 * 0.82, about 22.
  const rise = of.rise ?? (of.around ? 16 : (Math.min(a, b) + eaves) * 0.82);
  const feet = spaced(-a, a, 34).flatMap((u) => run(u, -b, u, b));
  // The roof starts 2 below the top of the wall so that no gap shows, and the sign comes last
  // because the eaves would cover it. In the roof's sizes, a, b and h must follow the spread to
  // replace those of the hall.
  return group(
    shadow(a + 3, b + 3, h),
    of.open ? each(feet, post(whole, pillars)) : box(a, b, whole, wall, bays(of)),
    up(whole - 2, roof({ ...of, a: a + eaves, b: b + eaves, h: rise, tiles })),
    ...(sign ? [up(h - 5, onLeft(b + 3, plaque(sign)))] : []),
  );
}

/** Storeys from the ground up, each under the skirt or the roof of its own. */
export function storeys(
  common: Partial<Hall> & Pick<Hall, 'tiles'>,
  ...floors: (Partial<Hall> & Pick<Hall, 'a' | 'b' | 'h'>)[]
): Thing {
  let z = 0;
  return group(
    ...floors.map((floor, i) => {
      const above = floors[i + 1];
      const storey = { ...common, ...floor, ...(above && { around: [above.a, above.b] as const, gable: 0 }) };
      const thing = up(z, hall(storey));
      // This is where the skirt ends: the roof starts at h + eaves - 8 and adds its rise. A storey
      // with h 38, eaves 14 and rise 11 lifts the next by 55. The defaults 15 and 16 have to match
      // those in `hall`.
      z += floor.h + (storey.eaves ?? 15) - 8 + (storey.rise ?? 16);
      return thing;
    }),
  );
}

export const cottage = (a: number, b: number, tiles = TILES.slate, h = 27): Thing =>
  hall({
    a,
    b,
    h,
    tiles,
    pillars: TIMBER,
    wall: tiles === TILES.thatch ? '#dcc79a' : PLASTER,
    eaves: 7,
    gable: tiles === TILES.thatch ? 0.3 : 1,
    lift: 3,
  });

/**
 * The posts start at 5 and end at h + 11, 3 above the foot of the roof, so their tops are hidden
 * in it. The railing stands on the lower right side alone.
 */
export const pavilion = (r: number, tiles: string, h = 34): Thing =>
  group(
    terrace(r + 5, r + 5, 5),
    up(5, shadow(r, r, 10), each(run(-r, -r, r, -r, -r, r, r, r), post(h + 6)), railing(run(r, -r, r, r), LACQUER, 9)),
    up(h + 8, roof({ a: r + 13, b: r + 13, h: r + 16, tiles })),
  );

/**
 * Each storey is 5 narrower on every side, so `base` has to be more than 5 times count - 1. The
 * top one swaps the low skirt for a spire of 34.
 */
export const pagoda = (base: number, count: number, tiles: string): Thing =>
  storeys(
    { tiles, eaves: 14, rise: 11 },
    ...times(count, (i) => ({
      a: base - i * 5,
      b: base - i * 5,
      h: i ? 22 : 38,
      ...(i === count - 1 && { rise: 34 }),
    })),
  );

/** A gate of honour that one passes towards the upper right. */
export function archway(half: number, h: number, tiles: string, text: string): Thing {
  const cap = (u: number, z: number, a: number) => at(u, 0, up(z, roof({ a, b: 11, h: 12, tiles, lift: 6 })));
  const beams = onLeft(1, (g) => {
    // Pairs of reach and height: the lower beam spans all four pillars, the upper one just the
    // inner two.
    for (const [reach, y] of run(half, h * 0.74, half * 0.5, h)) {
      patch(g, -reach, -y, reach * 2, 15, '#2f6f72', true);
      patch(g, -reach, -y + 13, reach * 2, 3, LACQUER, true);
    }
  });
  // The post stands on a stone foot of 8, which is taken off its length so that it ends at `top`.
  const pillar = (u: number, top: number) => at(u, 0, box(3.5, 6, 8, STONE), up(8, post(top - 8)));
  return group(
    shadow(half, 2, h * 0.6),
    beams,
    ...[-1, -0.5, 0.5, 1].map((part) => pillar(half * part, Math.abs(part) < 1 ? h : h * 0.74)),
    cap(-half * 0.78, h * 0.74, half * 0.36),
    cap(half * 0.78, h * 0.74, half * 0.36),
    cap(0, h, half * 0.68),
    up(h - 18, onLeft(2, plaque(text, 10))),
  );
}

/** Merlons along a way on top of a wall. */
export const battlements = (way: readonly Point[], colour = BRICK): Thing =>
  each(
    along(way, 15).sort((p, q) => p[0] + p[1] - q[0] - q[1]),
    box(way[0][1] === way[1][1] ? 4.5 : 2.2, way[0][1] === way[1][1] ? 2.2 : 4.5, 9, colour),
  );

/** A block of wall with merlons all round, and what stands between them. */
export function bastion(
  a: number,
  b: number,
  h: number,
  onTop: Thing,
  facing: Facing = courses,
  colour = BRICK,
): Thing {
  const [u, v] = [a - 3, b - 3];
  // `battlements` turns its merlons by the first stretch of a way alone, so each side needs a call
  // of its own.
  const edge = (...way: number[]) => battlements(run(...way), colour);
  // What stands on top comes between the two far edges and the two near ones, so that the near
  // merlons cover its foot.
  return group(
    box(a, b, h, colour, facing, lit(colour, 0.35)),
    up(h, joints(a, b, 14), edge(-u, -v, u, -v), edge(-u, -v, -u, v), onTop, edge(u, -v, u, v), edge(-u, v, u, v)),
  );
}

/** An arched gate with its studded doors, for an upright plane. */
export const gateway =
  (half: number, h: number, doors = '#96301f'): Thing =>
  (g) => {
    // The arc is centred at half - h, so the opening is exactly h high at its crown, and the
    // frame, with a radius 5 larger, rises 5 above it.
    const arch = (r: number, fill: string) => {
      g.beginPath();
      g.moveTo(-r, 0);
      g.arc(0, half - h, r, Math.PI, 0);
      g.lineTo(r, 0);
      inked(g, fill);
    };
    arch(half + 5, '#d6cfba');
    arch(half, '#241a17');
    // Each leaf takes 0.65 of `half` from its side, which leaves the dark passage open in the
    // middle: 12.6 wide when half is 18.
    for (const x of [-half, half * 0.35]) {
      patch(g, x, half * 0.7 - h, half * 0.65, h - half * 0.7, doors, true);
      for (const y of spaced(half - h, -5, 7))
        for (const dx of [0.18, 0.46]) oval(g, x + half * dx, y, 1, 1, '#f0cb6c');
    }
  };

export function watchtower(h: number, tiles: string): Thing {
  // The legs lean inwards, from 17 at the ground to 12 under the platform.
  const legs = run(-1, -1, 1, -1, -1, 1, 1, 1).map(([u, v]) => [seen(u * 17, v * 17), seen(u * 12, v * 12, h)]);
  // Two tiers of crossed braces, on the two near sides only.
  const braces = [0, h / 2].flatMap((z) =>
    run(-1, 1, 1, -1).flatMap(([u, v]) => [
      [seen(u * 15, v * 15, z), seen(14, 14, z + h / 2)],
      [seen(15, 15, z), seen(u * 14, v * 14, z + h / 2)],
    ]),
  );
  return group(
    shadow(15, 15, h * 0.6),
    (g) => {
      rods(g, braces, PLANK, 1.6);
      rods(g, legs, TIMBER, 3.5);
    },
    up(
      h,
      box(17, 17, 12, PLANK, boards, '#5a3d26'),
      hall({ a: 14, b: 14, h: 34, tiles, open: true, pillars: TIMBER, eaves: 11 }),
    ),
  );
}
