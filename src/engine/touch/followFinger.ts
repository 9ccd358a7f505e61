import type { Stage } from '../display/Stage';
import { EngineTouchEvent } from './EngineTouchEvent';

const { TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL } = EngineTouchEvent;

/**
 * Follows a finger until it is lifted. The finger can leave the object on which it began, and other objects can stop
 * its events, so this listens to the stage in the capture phase. Returns a function that stops it earlier.
 */
export function followFinger(
  stage: Stage,
  finger: number,
  ended: (event: EngineTouchEvent) => void,
  moved?: (event: EngineTouchEvent) => void,
): () => void {
  const hear = (event: EngineTouchEvent) => {
    if (event.touchPointID !== finger) return;
    if (event.type === TOUCH_MOVE) return moved?.(event);
    stop();
    ended(event);
  };
  const types = [TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL];
  const stop = () => {
    for (const type of types) stage.removeEventListener(type, hear, undefined, true);
  };
  for (const type of types) stage.addEventListener(type, hear, undefined, true);
  return stop;
}
