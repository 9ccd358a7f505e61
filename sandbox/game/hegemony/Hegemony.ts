import type { Start } from '../../Account';
import { playerAsRival, type Ranked } from '../chart/ranking';
import type { Game } from '../Game';
import { Duellist } from '../pvp/duels';
import { rivalsOfAllServers } from '../pvp/farRivals';
import type { Series } from '../pvp/series';

export const FREE_DUELS = 3;
const LEAST_SCORE = 1000;
const SCORE_STEP = 6;
/** Only one rival in this many takes part, so that even the last of them gets an award. */
const SPARSENESS = 4;

export class Hegemony extends Duellist<Series> {
  hasFought = false;
  /** 0 until it is first asked for. */
  startTime = 0;

  constructor(start: Start) {
    // With this score the player stands among rivals whose teams are about as strong as his.
    super(start === 'late' ? 1550 : LEAST_SCORE, FREE_DUELS);
  }
}

/** All who take part, the best first. */
export function hegemonyLadder(game: Game): Ranked[] {
  const { score, shifts } = game.state(Hegemony);
  const rivals = rivalsOfAllServers(game)
    .filter((_, at) => at % SPARSENESS === 0)
    .sort((a, b) => b.level - a.level)
    .map((rival, at, { length }) => ({
      ...rival,
      value: LEAST_SCORE + SCORE_STEP * (length - at) + (shifts.get(rival.id) ?? 0),
    }));
  return [...rivals, { ...playerAsRival(game), value: score }]
    .sort((a, b) => b.value - a.value)
    .map((row, at) => ({ ...row, place: at + 1 }));
}
