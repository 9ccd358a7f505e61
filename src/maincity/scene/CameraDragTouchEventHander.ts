import { TouchEeventHander } from '#core/touch/TouchEeventHander';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

const { TOUCH_BEGIN, TOUCH_MOVE, TOUCH_TAP } = EngineTouchEvent;

/** A touch counts as a tap as long as it moves by at most this many pixels along each axis. */
const TAP_REACH = 80;

/**
 * Passes the camera's touches on to the scene below. During a drag the scene moves along, so the finger would stay on
 * the same object, which would take this for a tap. So the touch is cancelled for the scene as soon as it has become a
 * drag or a pinch.
 */
export class CameraDragTouchEventHander extends TouchEeventHander {
  /** The first event of each finger that is on the screen. */
  private readonly begins = new Map<number, EngineTouchEvent>();

  override onTouchTransfer(event: EngineTouchEvent): void {
    const { type, touchPointID: id } = event;
    // The tap stops here, since the stage gets it from the scene already. A second tap would close what the first one
    // has opened.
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
