import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';

/**
 * Lays out what depends on the size of the screen: when the object comes onto the stage, and when the page is turned
 * meanwhile. A `BaseContainer` has its method `fitStage` for that.
 */
export function followStage(object: DisplayObject, layOut: () => void): void {
  const { stage } = Engine.getInstance();
  object.addEventListener(EngineEvent.ADDED_TO_STAGE, () => {
    stage.addEventListener(EngineEvent.RESIZE, layOut);
    layOut();
  });
  object.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => stage.removeEventListener(EngineEvent.RESIZE, layOut));
}
