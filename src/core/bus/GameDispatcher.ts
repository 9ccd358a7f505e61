import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { BusEvent, Sent } from './EventName';
import { LumEvent } from './LumEvent';

/** The global event bus, over which features talk that don't know each other. */
export class GameDispatcher extends EventDispatcher {
  static getInstance(): GameDispatcher {
    return single(GameDispatcher);
  }

  /** Dispatches a `LumEvent`. Views and controllers have methods of their own for it. */
  static send<Name extends BusEvent>(type: Name, ...[data]: Sent<Name>): void {
    GameDispatcher.getInstance().dispatchEvent(new LumEvent(type, data));
  }
}
