import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { TouchHandler } from '#engine/touch/TouchHandler';

const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL, TOUCH_TAP, TOUCH_RELEASE_OUTSIDE } = EngineTouchEvent;

const MOST_FINGERS = 99;

/** Passes the touches on one object to another one behind it, as if the fingers had touched that. */
export class TouchEeventHander extends TouchHandler {
  readonly gTouchTypes = [TOUCH_MOVE, TOUCH_BEGIN, TOUCH_END, TOUCH_CANCEL, TOUCH_TAP, TOUCH_RELEASE_OUTSIDE];

  constructor(
    readonly gTargetDisplayObject: DisplayObject,
    capture?: DisplayObject | null,
  ) {
    super(gTargetDisplayObject, MOST_FINGERS);
    if (capture) this.addDisplayCaptureEvent(capture);
  }

  /** Also passes on the touches of this object. */
  addDisplayCaptureEvent(display: DisplayObject): void {
    for (const type of this.gTouchTypes) display.addEventListener(type, this.onTouchTransfer, this);
  }

  /**
   * Passes on an event. `TOUCH_TAP` and `TOUCH_RELEASE_OUTSIDE` come after `TOUCH_END`. The second call of `touchEnd`
   * does nothing, since the finger is no longer down.
   */
  onTouchTransfer({ type, stageX, stageY, touchPointID, begunAt }: EngineTouchEvent): void {
    if (type === TOUCH_BEGIN) this.touchBegin(stageX, stageY, touchPointID, Clock.getInstance().now - begunAt);
    else if (type === TOUCH_MOVE) this.touchMove(stageX, stageY, touchPointID);
    else if (type === TOUCH_CANCEL) this.touchCancel(touchPointID);
    else this.touchEnd(stageX, stageY, touchPointID);
  }
}
