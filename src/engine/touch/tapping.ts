import { single } from '../base/single';
import { EngineTouchEvent } from './EngineTouchEvent';

class Tapping {
  event: EngineTouchEvent | null = null;
}

/** The tap whose listeners run right now. */
export const currentTap = (): EngineTouchEvent | null => single(Tapping).event;

/** Taps an object at a place of the stage. */
export function tap(target: EngineTouchEvent['target'], stageX: number, stageY: number, finger: number): void {
  const tapping = single(Tapping);
  const outer = tapping.event;
  const event = new EngineTouchEvent(EngineTouchEvent.TOUCH_TAP, stageX, stageY, finger);
  tapping.event = event;
  try {
    target.dispatchEvent(event);
  } finally {
    tapping.event = outer;
  }
}
