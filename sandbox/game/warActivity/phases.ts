import { ActivtiyState } from '#warmap/activity/WarActivityVo';
import type { Game } from '../Game';

/** It divides an hour, so that skipping hours or days leaves every activity where it was. */
const CYCLE = 900;
const READY_FOR = 60;
const RUNS_FOR = 180;

export class WarActivities {
  /** For each activity, a time at which it is announced. */
  readonly calls = new Map<number, number>();
  /** The end of the state that the player was last told. */
  readonly told = new Map<number, number>();
}

export function phaseOf(call: number, now: number) {
  const began = call + Math.floor((now - call) / CYCLE) * CYCLE;
  if (now < began + READY_FOR) return { state: ActivtiyState.READY, endTime: began + READY_FOR };
  const end = began + READY_FOR + RUNS_FOR;
  return now < end
    ? { state: ActivtiyState.START, endTime: end }
    : { state: ActivtiyState.END, endTime: began + CYCLE };
}

/** Null before the player has entered. */
export function warPhaseOf(game: Game, activityId: number) {
  const call = game.state(WarActivities).calls.get(activityId);
  return call === undefined ? null : phaseOf(call, game.now());
}

/** Without the announcement; the client hears of it at the next tick. */
export function beginWarActivity(game: Game, activityId: number, secondsLeft = RUNS_FOR): void {
  game.state(WarActivities).calls.set(activityId, game.now() - READY_FOR - RUNS_FOR + secondsLeft);
}
