import { GameManager } from '#core/state/GameManager';
import { Clock } from '#engine/time/Clock';

/** By how many seconds the client's clock may be behind the server's. */
const LAG = 5;
const MARGIN = 0.1;

/**
 * Calls `tell` again when the client's clock reaches the next of these times, if that is about to happen. The server
 * sends its message of a beginning or an end by its own clock, so the message may arrive a moment too early for ours.
 */
export function tellAgain(tell: () => void, turns: readonly number[]): void {
  const { clientTime } = GameManager.getInstance();
  const wait = Math.min(...turns.map((time) => time - clientTime).filter((seconds) => seconds > 0));
  if (wait < LAG) Clock.getInstance().setTimeout(tell, null, (wait + MARGIN) * 1000);
}
