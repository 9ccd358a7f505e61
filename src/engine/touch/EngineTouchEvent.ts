import type { DisplayObject } from '../display/DisplayObject';
import { EngineEvent } from '../events/EngineEvent';

/**
 * What a finger or the mouse did. It bubbles, so the stage hears of every touch. An object that leaves the stage
 * while it is pressed hears no end: what it does while pressed has to stop at its removal, too.
 */
export class EngineTouchEvent extends EngineEvent {
  static readonly TOUCH_BEGIN = 'touchBegin';
  /** A pressed finger moved; the target is what lies under it now. */
  static readonly TOUCH_MOVE = 'touchMove';
  /** The finger was lifted; the target is what lies under it now. */
  static readonly TOUCH_END = 'touchEnd';
  /** The system took the touch away: a call came in, or the page was left. */
  static readonly TOUCH_CANCEL = 'touchCancel';
  /** Begun and ended on the same object; follows the end. */
  static readonly TOUCH_TAP = 'touchTap';
  /** Tells the object on which the touch began that it ended elsewhere; follows the end. */
  static readonly TOUCH_RELEASE_OUTSIDE = 'touchReleaseOutside';

  declare target: DisplayObject;
  declare currentTarget: DisplayObject;

  constructor(
    type: string,
    readonly stageX: number,
    readonly stageY: number,
    /** Tells the fingers apart while they are down. */
    readonly touchPointID: number,
  ) {
    super(type, true);
  }

  /** Where the touch is in the target's own coordinates. */
  get localX(): number {
    return this.target.toLocal({ x: this.stageX, y: this.stageY }).x;
  }

  get localY(): number {
    return this.target.toLocal({ x: this.stageX, y: this.stageY }).y;
  }
}
