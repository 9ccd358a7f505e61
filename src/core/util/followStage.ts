import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';

/**
 * Calls `layOut` when the object comes onto the stage, and whenever the stage's size changes while it is there. In a
 * `BaseContainer`, override `fitStage` instead.
 */
export function followStage(object: DisplayObject, layOut: () => void): void {
  const { stage } = Engine.getInstance();
  object.addEventListener(EngineEvent.ADDED_TO_STAGE, () => {
    stage.addEventListener(EngineEvent.RESIZE, layOut);
    layOut();
  });
  object.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => stage.removeEventListener(EngineEvent.RESIZE, layOut));
}
