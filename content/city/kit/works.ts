// The town's wall and its bridges.
import { type Point, WALL } from '../layout';
import {
  dim,
  flat,
  group,
  lines,
  lit,
  onLeft,
  onRight,
  patch,
  rods,
  run,
  SHADOW,
  seen,
  shape,
  spaced,
  type Thing,
  up,
} from './iso';
import { BRICK, bastion, battlements, courses, gateway, MARBLE, plaque, STONE } from './masonry';

/** The ground's axis that something runs along. */
export type Axis = 'u' | 'v';

export const PIECE = 60;
export const GATE_HALF = 104;

/** A piece of the wall has no ends, since another piece follows it, from one bastion to the next. */
export function wallPiece(axis: Axis): Thing {
  const { half, height } = WALL;
  // Half the walkway's extent on each axis. Along the wall it is 30.5, half a pixel more than half
  // of `PIECE`, and the face is 61 wide to match: neighbours set 60 apart overlap by one, so no
  // seam shows.
  const [a, b] = axis === 'u' ? [PIECE / 2 + 0.5, half] : [half, PIECE / 2 + 0.5];
  const face: Thing = (g) => {
    patch(g, -PIECE / 2 - 0.5, -height, PIECE + 1, height, BRICK);
    courses(g, PIECE / 2, height, true);
    patch(g, -PIECE / 2, -height + 4, PIECE, 2, '#2e241c44');
    if (axis === 'v') patch(g, -PIECE / 2 - 0.5, -height, PIECE + 1, height, '#1d223052');
  };
  // Each row of merlons stops at 22.5, which leaves 15 between the rows of two neighbours across
  // their joint.
  const end = PIECE / 2 - 7.5;
  const merlons = (out: number) => battlements(axis === 'u' ? run(-end, out, end, out) : run(out, -end, out, end));
  const walk = flat((g) => patch(g, -a, -b, a * 2, b * 2, lit(BRICK, 0.4)));
  return group(
    axis === 'u' ? onLeft(half, face) : onRight(half, face),
    up(height, walk, merlons(2 - half), merlons(half - 2)),
  );
}

export const cityGate = (onTop: Thing): Thing =>
  group(bastion(GATE_HALF, 44, 72, onTop), onLeft(44, gateway(20, 48), up(62, plaque('永安门', 12))));

export const bridge =
  (axis: Axis, half: number, wide: number, rise: number, arches: number): Thing =>
  (g) => {
    const point = (d: number, out: number, z: number): Point => (axis === 'u' ? seen(d, out, z) : seen(out, d, z));
    // The deck's height is a cosine, `rise` in the middle and 0 at both ends. With half 100 and
    // rise 20, deck(50) is about 14.1.
    const deck = (d: number) => rise * Math.cos((d / half) * (Math.PI / 2));
    const edge = (out: number, above = 0) => spaced(-half, half, 8).map((d) => point(d, out, deck(d) + above));
    const rail = (out: number) => {
      rods(g, [edge(out, 4), edge(out, 9)], MARBLE, 1.6);
      const posts = spaced(-half, half, 17).map((d) => [point(d, out, deck(d)), point(d, out, deck(d) + 13)]);
      rods(g, posts, MARBLE, 3);
    };
    // The outline goes out along the deck's edge and back along a copy pushed down by 1.7 times
    // the deck's height. The index is turned back into a distance from -half to half, so the
    // shadow narrows to nothing at the ends.
    shape(
      g,
      [
        ...edge(wide),
        ...edge(wide, 0)
          .map(([x, y], i, all): Point => [x, y + deck((i / (all.length - 1) - 0.5) * half * 2) * 1.7])
          .reverse(),
      ],
      `${SHADOW}30`,
      null,
    );
    shape(g, edge(wide), axis === 'u' ? STONE : dim(STONE, 0.22));
    // The arches share the middle 70% of the length. With half 100 and three arches, the middles
    // lie at about -46.7, 0 and 46.7.
    const span = (half * 1.4) / arches;
    for (let i = 0; i < arches; i++) {
      const middle = (i - (arches - 1) / 2) * span;
      // An arch takes 0.4 of the span to either side, which leaves a fifth as pier. Its crown
      // stays 7 below the deck, so the deck must be higher than 7 at every arch's middle.
      const bow = spaced(0, Math.PI, 0.25).map((turn) =>
        point(middle + Math.cos(turn) * span * 0.4, wide, Math.sin(turn) * (deck(middle) - 7)),
      );
      shape(g, bow, '#33524f');
      lines(g, [bow], MARBLE, 2);
    }
    shape(g, [...edge(-wide), ...edge(wide).reverse()], '#e2d9c0');
    const treads = spaced(-half, half, 9).map((d) => [point(d, -wide, deck(d)), point(d, wide, deck(d))]);
    lines(g, treads, '#4a3f2c38');
    // The rail at -wide comes before the one at `wide`, the side with the arches, so that the
    // nearer rail covers the farther.
    rail(-wide);
    rail(wide);
  };
