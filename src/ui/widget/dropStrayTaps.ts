import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Engine } from '#engine/Engine';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

/** What follows so soon and so near is the second half of a double tap. */
const DOUBLE_TAP = { time: 250, distance: 30 };

interface Tap {
  readonly x: number;
  readonly y: number;
  readonly time: number;
  readonly target: DisplayObject;
}

/**
 * Whoever taps twice means what he saw at first. Where that has closed a window or moved a row away, the second half
 * would press whatever came to light below.
 */
export function dropStrayTaps({ stage, touch, clock }: Engine): void {
  let last: Tap | null = null;
  const onTap = (event: EngineTouchEvent) => {
    const { stageX: x, stageY: y } = event;
    const time = clock.now;
    const isDouble =
      last !== null &&
      time - last.time < DOUBLE_TAP.time &&
      Math.hypot(x - last.x, y - last.y) < DOUBLE_TAP.distance &&
      touch.findTarget(last.x, last.y) !== last.target;
    if (isDouble) event.stopImmediatePropagation();
    else last = { x, y, time, target: touch.findTarget(x, y) };
  };
  stage.addEventListener(EngineTouchEvent.TOUCH_TAP, onTap, null, true);
}
