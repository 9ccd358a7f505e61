import type { DisplayObject } from '../display/DisplayObject';
import { EngineEvent } from '../events/EngineEvent';

/**
 * A touch with a finger or the mouse. The event bubbles, so the stage gets every touch. If an object leaves the stage
 * while it is pressed, it gets no event for the end of the touch. So it also has to react to its removal.
 */
export class EngineTouchEvent extends EngineEvent {
  static readonly TOUCH_BEGIN = 'touchBegin';
  /** A finger on the screen has moved. The target is the object that is under it now. */
  static readonly TOUCH_MOVE = 'touchMove';
  /** The finger was lifted. The target is the object that is under it now. */
  static readonly TOUCH_END = 'touchEnd';
  /** The system has cancelled the touch, for example because of a phone call. */
  static readonly TOUCH_CANCEL = 'touchCancel';
  /** The touch has begun and ended on the same object. This comes after `TOUCH_END`. */
  static readonly TOUCH_TAP = 'touchTap';
  /** Sent to the object on which the touch began, if it has ended on another one. This comes after `TOUCH_END`. */
  static readonly TOUCH_RELEASE_OUTSIDE = 'touchReleaseOutside';

  declare target: DisplayObject;
  declare currentTarget: DisplayObject;

  constructor(
    type: string,
    readonly stageX: number,
    readonly stageY: number,
    /** The id of the finger, as long as it is on the screen. */
    readonly touchPointID: number,
    /** When the finger touched the screen, on the engine's clock. Only `TOUCH_BEGIN` and taps have this. */
    readonly begunAt = 0,
  ) {
    super(type, true);
  }

  /** The x of the touch in the target's coordinates. */
  get localX(): number {
    return this.target.toLocal({ x: this.stageX, y: this.stageY }).x;
  }

  get localY(): number {
    return this.target.toLocal({ x: this.stageX, y: this.stageY }).y;
  }
}
