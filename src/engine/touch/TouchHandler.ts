import type { DisplayObject } from '../display/DisplayObject';
import { EngineTouchEvent } from './EngineTouchEvent';
import { EngineWheelEvent } from './EngineWheelEvent';
import { hitTest } from './hitTest';
import { tap } from './tapping';
import { underFinger } from './underFinger';

/**
 * A tap may slip this far, in pixels of the stage, from one part of a button or a list's row to the next and
 * still counts for the whole.
 */
const SLIP = 20;

interface Press {
  readonly target: DisplayObject;
  readonly startX: number;
  readonly startY: number;
  x: number;
  y: number;
  captured?: boolean;
}

/**
 * Turns points on the stage into touch events on the objects below one root. The engine has one for the whole
 * stage; others may be built for a part of it, with a `findTarget` of their own, and be fed by hand.
 */
export class TouchHandler {
  private readonly presses = new Map<number, Press>();

  constructor(
    readonly root: DisplayObject,
    /** Fingers that come down beyond this number are ignored. */
    public maxTouches = 2,
  ) {}

  /** The object that a finger put down there, or lifted, is meant for; the root when nothing else takes it. */
  findTarget(stageX: number, stageY: number, mayTap = true): DisplayObject {
    // Small buttons reach out to a tap alone, and feeling for them takes long.
    return mayTap ? underFinger(this.root, stageX, stageY) : (hitTest(this.root, stageX, stageY) ?? this.root);
  }

  touchBegin(stageX: number, stageY: number, id: number): void {
    // A finger that begins anew has been lifted before, even if nobody said so.
    this.presses.delete(id);
    if (this.presses.size >= this.maxTouches) return;
    const target = this.findTarget(stageX, stageY);
    this.presses.set(id, { target, startX: stageX, startY: stageY, x: stageX, y: stageY });
    target.dispatchEvent(new EngineTouchEvent(EngineTouchEvent.TOUCH_BEGIN, stageX, stageY, id));
  }

  touchMove(stageX: number, stageY: number, id: number): void {
    const press = this.presses.get(id);
    if (!press || (press.x === stageX && press.y === stageY)) return;
    press.x = stageX;
    press.y = stageY;
    const event = new EngineTouchEvent(EngineTouchEvent.TOUCH_MOVE, stageX, stageY, id);
    // Phones tell of more moves than they draw frames, and nobody aims with them: the point itself will do.
    const target = press.captured && press.target.stage ? press.target : hitTest(this.root, stageX, stageY);
    (target ?? this.root).dispatchEvent(event);
  }

  /** The finger's moves go to what it came down on, wherever it goes: that spares a search of the screen for each. */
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
    // Whoever left the stage meanwhile has no part in the touch any more.
    const tapped = press.target === target ? target : this.whole(press, target, stageX, stageY);
    if (tapped?.stage) tap(tapped, stageX, stageY, id);
    if (press.target !== target && press.target.stage) tell(press.target, EngineTouchEvent.TOUCH_RELEASE_OUTSIDE);
  }

  /** The touch ends without a tap. */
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

  /** What holds both ends of a tap that slipped; null when it wasn't one. */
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
