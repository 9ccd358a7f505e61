// Walled towns, from a player's first to the emperor's.
import { dice } from '../../../brush/canvas';
import { at, box, group, onLeft, run, shadow, spaced, type Thing, up } from '../../../city/kit/iso';
import {
  BRICK,
  bastion,
  battlements,
  cottage,
  courses,
  gateway,
  hall,
  joints,
  MARBLE,
  pagoda,
  steps,
  storeys,
  terrace,
} from '../../../city/kit/masonry';
import { banner, mat } from '../../../city/kit/props';
import { TILES } from '../../../city/kit/roof';
import { arranged, type Placed, stain, tree } from './stage';

export interface Town {
  /** Half the side of its wall. */
  readonly half: number;
  /**
   * The height of the wall. Towers, the gate and the pennant add to it, so they rise along with
   * it.
   */
  readonly wall: number;
  readonly tiles: string;
  /** The floors of the hall in its middle. */
  readonly floors: number;
  readonly flag: readonly [colour: string, text: string];
  readonly brick?: string;
  /**
   * Matters from `STREETS_FROM` up, since smaller towns get no lots.
   */
  readonly hasPagoda?: boolean;
}

/** Smaller towns have room for their hall alone. */
const STREETS_FROM = 120;

function palace({ half, tiles, floors }: Town): Thing {
  // The hall grows with the town until half is about 138, where 0.42 of it reaches 58. At half =
  // 100 it is 42.
  const a = Math.min(58, half * 0.42);
  const b = a * 0.66;
  const foot = half < STREETS_FROM ? 5 : 16;
  // Each floor is set back by 10 and 7 from the one below. With a = 58 three floors get a = 58, 48
  // and 38. Too many floors would bring b to zero first: at half = 100, b is 27.7, which leaves
  // room for four.
  const stack = Array.from({ length: floors }, (_, i) => ({ a: a - i * 10, b: b - i * 7, h: i ? 20 : 30 }));
  return group(
    terrace(a + 12, b + 12, foot, MARBLE),
    at(0, b + 12, steps(12, foot, MARBLE, true)),
    up(foot, storeys({ tiles, eaves: 12, gable: 0.5 }, ...stack)),
  );
}

function quarters(town: Town): Placed[] {
  const { half, tiles, hasPagoda } = town;
  if (half < STREETS_FROM) {
    const far = half * 0.62;
    return [
      [-far, far, tree('peach', 0.5)],
      [far, -far, tree('elm', 0.5)],
      [far, far * 0.5, tree('bush', 0.9)],
    ];
  }
  // Towns with the same half and floors get the same rolls. Lots that are taken, and the pagoda's,
  // use no roll, so changing which lots are free changes what stands on the later ones.
  const roll = dice(`quarters ${half} ${town.floors}`);
  const lots = spaced(-half + 40, half - 40, 54);
  return lots.flatMap((u) =>
    lots.flatMap((v): Placed[] => {
      // The first part keeps the palace's surroundings free; v + 10 matches its place at v = -10
      // in large towns. The second keeps the street from there to the front gate open.
      const isTaken = (Math.abs(u) < 84 && Math.abs(v + 10) < 70) || (Math.abs(u) < 34 && v > 0);
      if (isTaken) return [];
      if (hasPagoda && u === lots[lots.length - 1] && v === lots[0]) return [[u, v, pagoda(22, 3, tiles)]];
      const lot = roll();
      // One roll decides everything: below 0.27 a tree, below 0.6 a cottage of 19 by 14, otherwise
      // one of 14 by 18. Above 0.8 it has the town's own tiles. A roll of 0.7 gives the narrow
      // cottage with slate.
      if (lot < 0.27) return [[u, v, tree(lot < 0.1 ? 'peach' : lot < 0.2 ? 'camphor' : 'willow', 0.66, u)]];
      return [[u, v, cottage(lot < 0.6 ? 19 : 14, lot < 0.6 ? 14 : 18, lot > 0.8 ? tiles : TILES.slate, 22)]];
    }),
  );
}

export function walledTown(town: Town): Thing {
  const { half, wall, tiles, flag, brick = BRICK } = town;
  const isLarge = half >= STREETS_FROM;
  const [thick, corner, gate] = isLarge ? [8, 17, 38] : [5, 11, 21];
  // Each stretch of wall is built once and placed twice, at the back and at the front.
  const alongU = group(
    box(half, thick, wall, brick, courses),
    up(wall, battlements(run(-half, thick - 2, half, thick - 2), brick)),
  );
  const alongV = group(
    box(thick, half, wall, brick, courses),
    up(wall, battlements(run(thick - 2, -half, thick - 2, half), brick)),
  );
  const turret = hall({ a: corner - 6, b: corner - 6, h: isLarge ? 22 : 14, tiles, eaves: 9 });
  const towerWith = (top: Thing) => bastion(corner, corner, wall + 5, top, courses, brick);
  const tower = towerWith(turret);
  const gatehouse = hall({ a: gate - 9, b: corner - 6, h: isLarge ? 26 : 16, tiles, eaves: 10, gable: 0.5 });
  const pennant = banner(...flag, wall + (isLarge ? 70 : 46));
  // The order is what hides and shows things: ground, back walls, three towers, everything inside,
  // then the front walls, the gate and the nearest tower. The road's middle and half length are
  // both half / 2 + 14, so it runs from the town's centre to 28 beyond the wall line.
  return group(
    stain(half * 2.2, '#cdb47e', 0.6),
    shadow(half + thick, half + thick, wall * 0.6),
    mat(half, half, '#d9cda6'),
    at(0, half / 2 + 14, mat(gate * 0.45, half / 2 + 14, '#e6dec6'), joints(gate * 0.45, half / 2 + 14, 12)),
    // A small town's picture has no room for a roof on its far corner.
    at(-half, -half, isLarge ? tower : towerWith(group())),
    at(0, -half, alongU),
    at(-half, 0, alongV),
    at(half, -half, tower),
    at(-half, half, tower),
    arranged(
      ...quarters(town),
      [0, isLarge ? -10 : -4, palace(town)],
      [half - 14, -half * 0.3, pennant],
      ...(isLarge ? [[-half * 0.5, half - 14, pennant] as const] : []),
    ),
    at(half, corner / 2, alongV),
    at(corner / 2, half, alongU),
    at(0, half, bastion(gate, corner, wall + 7, gatehouse, courses, brick), onLeft(corner, gateway(gate * 0.32, wall))),
    at(half, half, tower),
  );
}
