import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { stopTweens } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';

/** The distance that a finger may move during a tap. */
const SLIP = 10;

/** Lets the player drag a view. Only one finger counts at a time. */
export class PlaceDrag<View extends DisplayObject> {
  private unfollow: (() => void) | null = null;
  private carried = false;

  /** `dropped` is false if the touch was cancelled. */
  constructor(private readonly release: (view: View, dropped: boolean) => void) {}

  /** True after a drag. The engine reports a tap then too, since the view is still under the finger. */
  get blocksTap(): boolean {
    return this.carried || this.unfollow !== null;
  }

  /** Call this for every touch on a view. If `movable` is false, the touch can only become a tap. */
  press(view: View, { touchPointID, stageX, stageY }: EngineTouchEvent, movable: boolean): void {
    if (this.unfollow) return;
    this.carried = false;
    const { stage, parent } = view;
    if (!movable || !stage || !parent) return;
    const offX = stageX - view.x;
    const offY = stageY - view.y;
    const move = (touch: EngineTouchEvent) => {
      if (!this.carried) {
        if (Math.hypot(touch.stageX - stageX, touch.stageY - stageY) <= SLIP) return;
        this.carried = true;
        stopTweens(view);
        parent.setChildIndex(view, parent.children.length - 1);
      }
      view.position.set(touch.stageX - offX, touch.stageY - offY);
    };
    const end = ({ type }: EngineTouchEvent) => {
      this.unfollow = null;
      if (this.carried) this.release(view, type === EngineTouchEvent.TOUCH_END);
    };
    Engine.getInstance().touch.capture(touchPointID);
    this.unfollow = followFinger(stage, touchPointID, end, move);
  }

  /** Ends the drag. The view stays where it is. */
  stop(): void {
    this.unfollow?.();
    this.unfollow = null;
  }
}
