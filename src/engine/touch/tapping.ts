import { single } from '../base/single';
import { EngineTouchEvent } from './EngineTouchEvent';

class Tapping {
  event: EngineTouchEvent | null = null;
}

/** The tap whose listeners are running now, or null. */
export const currentTap = (): EngineTouchEvent | null => single(Tapping).event;

/** Sends a tap at this point of the stage to an object. `begunAt` is the time at which the finger touched the screen. */
export function tap(
  target: EngineTouchEvent['target'],
  stageX: number,
  stageY: number,
  finger: number,
  begunAt: number,
): void {
  const tapping = single(Tapping);
  const outer = tapping.event;
  const event = new EngineTouchEvent(EngineTouchEvent.TOUCH_TAP, stageX, stageY, finger, begunAt);
  tapping.event = event;
  try {
    target.dispatchEvent(event);
  } finally {
    tapping.event = outer;
  }
}
