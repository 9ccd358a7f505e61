import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { EngineEvent } from '#engine/events/EngineEvent';

const BEFORE_ALL_OTHERS = 1;

/**
 * Keeps away the offer that opens some seconds after the login. It would cover what a test or a picture begins with.
 */
export function leaveAlone(): void {
  const bus = GameDispatcher.getInstance();
  bus.addEventListener(EventName.OPEN_SPECIAL_FIRST_PAY_MAIN_VIEW, stop, null, false, BEFORE_ALL_OTHERS);
}

const stop = (greeting: EngineEvent): void => greeting.stopImmediatePropagation();
