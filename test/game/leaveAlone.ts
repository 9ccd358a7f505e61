import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { EngineEvent } from '#engine/events/EngineEvent';

const BEFORE_ALL_OTHERS = 1;

/** What greets a player some seconds after his login would open over whatever a test or a picture begins with. */
export function leaveAlone(): void {
  const bus = GameDispatcher.getInstance();
  bus.addEventListener(EventName.OPEN_SPECIAL_FIRST_PAY_MAIN_VIEW, stop, null, false, BEFORE_ALL_OTHERS);
}

const stop = (greeting: EngineEvent): void => greeting.stopImmediatePropagation();
