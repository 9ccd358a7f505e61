import type { DisplayObject } from '../display/DisplayObject';
import { Clock } from '../time/Clock';
import { EngineTouchEvent } from './EngineTouchEvent';
import { EngineWheelEvent } from './EngineWheelEvent';
import { hitTest } from './hitTest';
import { tap } from './tapping';
import { underFinger } from './underFinger';

/**
 * In pixels of the stage. If a finger moves no further than this, from one part of a button or a row to another, this
 * still counts as a tap on the whole button or row.
 */
const SLIP = 20;

interface Press {
  readonly target: DisplayObject;
  readonly startX: number;
  readonly startY: number;
  /** On the engine's clock. */
  readonly begunAt: number;
  x: number;
  y: number;
  captured?: boolean;
}

/**
 * Finds the touched objects below `root` and sends touch events to them. The engine has one handler for the whole
 * stage. Other code can create one for a part of the stage, override `findTarget`, and call its methods.
 */
export class TouchHandler {
  private readonly presses = new Map<number, Press>();

  constructor(
    readonly root: DisplayObject,
    /** The largest number of fingers. Further ones are ignored. */
    public maxTouches = 2,
  ) {}

  /**
   * Returns the object for a touch at this point. It is the root if no other object takes touches there. `mayTap` is
   * true if the touch can be a tap.
   */
  findTarget(stageX: number, stageY: number, mayTap = true): DisplayObject {
    // Small buttons take taps beside them too. Other touches don't need this, and it takes longer.
    return mayTap ? underFinger(this.root, stageX, stageY) : (hitTest(this.root, stageX, stageY) ?? this.root);
  }

  /** `lag` is the number of milliseconds since the finger touched the screen. */
  touchBegin(stageX: number, stageY: number, id: number, lag = 0): void {
    // If a finger with this id is still known, it must have been lifted without an event.
    this.presses.delete(id);
    if (this.presses.size >= this.maxTouches) return;
    const begunAt = Clock.getInstance().now - lag;
    const target = this.findTarget(stageX, stageY);
    this.presses.set(id, { target, startX: stageX, startY: stageY, begunAt, x: stageX, y: stageY });
    target.dispatchEvent(new EngineTouchEvent(EngineTouchEvent.TOUCH_BEGIN, stageX, stageY, id, begunAt));
  }

  touchMove(stageX: number, stageY: number, id: number): void {
    const press = this.presses.get(id);
    if (!press || (press.x === stageX && press.y === stageY)) return;
    press.x = stageX;
    press.y = stageY;
    const event = new EngineTouchEvent(EngineTouchEvent.TOUCH_MOVE, stageX, stageY, id);
    // For moves, only the exact point is searched, which is faster. Phones send more moves than they draw frames, and a
    // move needn't hit a small button.
    const target = press.captured && press.target.stage ? press.target : hitTest(this.root, stageX, stageY);
    (target ?? this.root).dispatchEvent(event);
  }

  /**
   * From now on, the finger's moves are sent to the object on which the touch began. This is faster, since no search is
   * needed.
   */
  capture(id: number): void {
    const press = this.presses.get(id);
    if (press) press.captured = true;
  }

  touchEnd(stageX: number, stageY: number, id: number): void {
    const press = this.presses.get(id);
    if (!press) return;
    this.presses.delete(id);
    const target = this.findTarget(stageX, stageY, !hasSlipped(press, stageX, stageY));
    const tell = (object: DisplayObject, type: string) =>
      object.dispatchEvent(new EngineTouchEvent(type, stageX, stageY, id));
    tell(target, EngineTouchEvent.TOUCH_END);
    // Objects that have left the stage in the meantime get no events.
    const tapped = press.target === target ? target : this.whole(press, target, stageX, stageY);
    if (tapped?.stage) tap(tapped, stageX, stageY, id, press.begunAt);
    if (press.target !== target && press.target.stage) tell(press.target, EngineTouchEvent.TOUCH_RELEASE_OUTSIDE);
  }

  /** Ends a touch without a tap. */
  touchCancel(id: number): void {
    const press = this.presses.get(id);
    if (!press) return;
    this.presses.delete(id);
    const target = press.target.stage ? press.target : this.root;
    target.dispatchEvent(new EngineTouchEvent(EngineTouchEvent.TOUCH_CANCEL, press.x, press.y, id));
  }

  wheel(stageX: number, stageY: number, delta: number): void {
    this.findTarget(stageX, stageY, false).dispatchEvent(new EngineWheelEvent(stageX, stageY, delta));
  }

  /**
   * If a finger has moved slightly during a tap, returns the object that contains both its start and its end. Null if
   * it has moved too far.
   */
  private whole(press: Press, end: DisplayObject, x: number, y: number): DisplayObject | null {
    if (hasSlipped(press, x, y)) return null;
    let at: DisplayObject | null = press.target;
    while (at && !(at.touchEnabled && at.contains(end))) at = at.parent;
    return at !== this.root && this.root.contains(at) ? at : null;
  }
}

function hasSlipped({ startX, startY }: Press, x: number, y: number): boolean {
  return Math.hypot(x - startX, y - startY) > SLIP;
}
