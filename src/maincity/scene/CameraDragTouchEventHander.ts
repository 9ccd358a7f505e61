import { TouchEeventHander } from '#core/touch/TouchEeventHander';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_TAP } = EngineTouchEvent;

/** A finger that stays within so many pixels of the stage, along each axis, is tapping. */
const TAP_REACH = 80;

/**
 * Hands the touches that the camera takes on to the scene below. The scene moves with the finger, which so never
 * leaves what it came down on: that is told with a cancel, as soon as the touch has become a drag or a pinch.
 */
export class CameraDragTouchEventHander extends TouchEeventHander {
  /** The fingers that are down, each by how it began. */
  private readonly begins = new Map<number, EngineTouchEvent>();

  override onTouchTransfer(event: EngineTouchEvent): void {
    const { type, touchPointID: id } = event;
    // The stage has heard the scene's tap already. A second one would close what the first has opened.
    if (type === TOUCH_TAP) event.stopPropagation();
    if (type === TOUCH_BEGIN) this.begins.set(id, event);
    const begin = this.begins.get(id);
    if (!begin) return;
    const strayed = Math.max(Math.abs(event.stageX - begin.stageX), Math.abs(event.stageY - begin.stageY));
    if (this.begins.size > 1 || strayed > TAP_REACH) for (const finger of this.begins.keys()) this.touchCancel(finger);
    else super.onTouchTransfer(event);
    if (type === TOUCH_BEGIN) this.capture(id);
    else if (type !== TOUCH_MOVE) this.begins.delete(id);
  }
}
