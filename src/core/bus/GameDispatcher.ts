import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';

/** The global event bus, over which features talk that don't know each other. */
export class GameDispatcher extends EventDispatcher {
  static getInstance(): GameDispatcher {
    return single(GameDispatcher);
  }
}
