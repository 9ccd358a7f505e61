import type { Stage } from '../display/Stage';
import { EngineTouchEvent } from './EngineTouchEvent';

const { TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL } = EngineTouchEvent;

/**
 * Tells where a finger goes until it leaves the glass. Whoever it came down on may lose it on the way, and others may
 * keep its events to themselves, so the stage is asked first. Returns what ends this sooner.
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
