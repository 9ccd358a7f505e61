import { CALLS, READY_FOR, ROUND, RUNS_FOR } from '#content/features/worldNotice/times';
import { ActivtiyState } from '#warmap/activity/WarActivityVo';
import type { Game } from '../Game';

const END = READY_FOR + RUNS_FOR;

/** The seconds since the activity was last announced. */
const sinceCall = (game: Game, activityId: number) => (game.now() - CALLS[activityId]) % ROUND;

export function warPhaseOf(game: Game, activityId: number) {
  const since = sinceCall(game, activityId);
  const called = game.now() - since;
  if (since < READY_FOR) return { state: ActivtiyState.READY, endTime: called + READY_FOR };
  if (since < END) return { state: ActivtiyState.START, endTime: called + END };
  // Between two events the client counts down to the next one's start, not to its announcement.
  return { state: ActivtiyState.END, endTime: called + ROUND + READY_FOR };
}

/**
 * Moves the clock to `secondsLeft` before an event's end. The event can't simply be opened, since the client knows when
 * it takes place.
 */
export function beginWarActivity(game: Game, activityId: number, secondsLeft = RUNS_FOR): void {
  game.skip((END - secondsLeft - sinceCall(game, activityId) + ROUND) % ROUND);
}
