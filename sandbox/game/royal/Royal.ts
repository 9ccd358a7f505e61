import { CAPITAL_AREA, TOWNS } from '#content/features/warmap/land';
import { MapType } from '#core/const/MapType';
import { rankAmongRivals, shareOf } from '../chart/ranking';
import type { Game } from '../Game';
import type { Owner } from '../warmap/Tile';

export const CAMPS = [1, 2, 3];
export const ROYAL_CITY = 4;
const KILLS_A_ROUND = 4000;

/** The passes of the three camps, then the royal city. The pass in the south has no part in the battle. */
export const ROYAL_TOWNS = [100, 200, 400, 0].map((offset, at) => {
  const { name, x, y } = TOWNS.find(
    ({ id, type }) => id === CAPITAL_AREA * 1000 + offset && type === MapType.ROYAL_RES,
  )!;
  return { id: at + 1, name, x, y };
});
export type RoyalCity = (typeof ROYAL_TOWNS)[number];

/** One battle, which is kept until the next begins. */
export class RoyalBattle {
  readonly scores = new Map<number, number>();
  /** The awards that were claimed, by their kind and id. */
  readonly claimed = new Set<string>();
  rounds = 0;
  nextRound = 0;
  joinTimes = 0;
  kills = 0;
  /** True if the player himself has taken the royal city. */
  hasStormed = false;
  isSettled = false;

  constructor(readonly endTime = 0) {}
}

export class Royal {
  battle = new RoyalBattle();
  king: Owner | null = null;
  /** The day awards that were claimed today, by id, and today's purchases, by the index of the good. */
  readonly dayAwards = new Set<number>();
  readonly bought = new Map<number, number>();
}

export function rankingOf(game: Game) {
  const { kills, rounds } = game.state(Royal).battle;
  return rankAmongRivals(game, { own: kills, of: (rival) => shareOf(game, rival, rounds * KILLS_A_ROUND) });
}

/** The chips that a place in the ranking brings at the battle's end. */
export const chipsFor = (place: number): number => (place ? Math.max(20, 520 - 20 * place) : 0);
