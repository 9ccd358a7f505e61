import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { TouchHandler } from '#engine/touch/TouchHandler';

const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_END, TOUCH_CANCEL, TOUCH_TAP, TOUCH_RELEASE_OUTSIDE } = EngineTouchEvent;

const MOST_FINGERS = 99;

/** Hands touches on one object over to another that lies behind it, as if the fingers had come down there. */
export class TouchEeventHander extends TouchHandler {
  readonly gTouchTypes = [TOUCH_MOVE, TOUCH_BEGIN, TOUCH_END, TOUCH_CANCEL, TOUCH_TAP, TOUCH_RELEASE_OUTSIDE];

  constructor(
    readonly gTargetDisplayObject: DisplayObject,
    capture?: DisplayObject | null,
  ) {
    super(gTargetDisplayObject, MOST_FINGERS);
    if (capture) this.addDisplayCaptureEvent(capture);
  }

  /** The touches of this object are handed over, too. */
  addDisplayCaptureEvent(display: DisplayObject): void {
    for (const type of this.gTouchTypes) display.addEventListener(type, this.onTouchTransfer, this);
  }

  /** A finger that isn't down has no end, so a tap that follows one changes nothing. */
  onTouchTransfer({ type, stageX, stageY, touchPointID }: EngineTouchEvent): void {
    if (type === TOUCH_BEGIN) this.touchBegin(stageX, stageY, touchPointID);
    else if (type === TOUCH_MOVE) this.touchMove(stageX, stageY, touchPointID);
    else if (type === TOUCH_CANCEL) this.touchCancel(touchPointID);
    else this.touchEnd(stageX, stageY, touchPointID);
  }
}
