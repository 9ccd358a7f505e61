import { rowsOf } from '#content/tables';
import type { AmountCell } from '#items/prop/amounts';
import type { Start } from '../../Account';
import type { Outcome } from '../battle/makeBattle';
import { type Ranked, rankAmongRivals } from '../chart/ranking';
import type { Game } from '../Game';
import { Duellist } from '../pvp/duels';
import type { Rival } from '../rivals';
import { StageAwards } from '../stage/stages';

export const FREE_CHALLENGES = 5;
const LEAST_SCORE = 1000;
const SCORE_STEP = 20;
/** With these scores the player stands among rivals whose teams are about as strong as his. */
const FIRST_SCORES = { new: LEAST_SCORE, middle: 1690, late: 1930 };

export const reachRewards = () =>
  new StageAwards(rowsOf<{ pass_num: number; award: AmountCell[] }>('arenaReachReward'));

export class Arena extends Duellist<Outcome> {
  attackCount = 0;
  higherRank = 0;
  /** 0 until it is first asked for. */
  seasonEnd = 0;
  rewards = reachRewards();

  constructor(start: Start) {
    super(FIRST_SCORES[start], FREE_CHALLENGES);
  }
}

/** All players, the best first. */
export function ladderOf(game: Game): Ranked[] {
  const { score, shifts } = game.state(Arena);
  const { rivals } = game.world;
  const of = (rival: Rival) =>
    LEAST_SCORE + SCORE_STEP * (rivals.length - rivals.indexOf(rival)) + (shifts.get(rival.id) ?? 0);
  return rankAmongRivals(game, { own: Math.max(1, score), of: (rival) => Math.max(1, of(rival)), size: Infinity }).rows;
}
