import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { BusEvent, Sent } from './EventName';
import { LumEvent } from './LumEvent';

/** The global event bus. Features use it to communicate without importing each other. */
export class GameDispatcher extends EventDispatcher {
  static getInstance(): GameDispatcher {
    return single(GameDispatcher);
  }

  /** Sends an event. Views and controllers have their own methods for this. */
  static send<Name extends BusEvent>(type: Name, ...[data]: Sent<Name>): void {
    GameDispatcher.getInstance().dispatchEvent(new LumEvent(type, data));
  }
}
