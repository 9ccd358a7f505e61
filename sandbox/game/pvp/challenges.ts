// What all ranked modes have in common.
import { MoneyId } from '#core/money/MoneyId';
import { charge } from '../bag/items';
import type { Game } from '../Game';

interface Prize {
  readonly tid: number;
  readonly count: number;
}

const MOST_SHIFT = 40;
const LEAST_SHIFT = 4;

export class Draw {
  /** Empty while the player has no draw. */
  prizes: readonly Prize[] = [];
}

/** Lets the player turn one card; `coin` is the mode's own currency. */
export function offerDraw(game: Game, coin: number): void {
  const coins = [20, 40, 80].map((count) => ({ tid: coin, count }));
  game.state(Draw).prizes = [...coins, { tid: 110001, count: 2 }, { tid: MoneyId.GOLD_COIN, count: 10 }];
}

/** Takes a free challenge, or else coins. */
export function payChallenge(game: Game, state: { leftCount: number }, coins = 1): void {
  if (state.leftCount > 0) state.leftCount--;
  else charge(game, [{ tid: MoneyId.ARENA_COIN, count: coins }]);
}

/** The points that go from the loser's score to the winner's. An unexpected victory brings more points. */
export function scoreShift(winner: number, loser: number): number {
  return Math.max(LEAST_SHIFT, Math.round(MOST_SHIFT / (1 + 10 ** ((winner - loser) / 400))));
}
