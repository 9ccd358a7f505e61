import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { stopTweens } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';

/** How far a finger may slip and still be tapping. */
const SLIP = 10;

/** Lets one finger at a time carry a view about. */
export class PlaceDrag<View extends DisplayObject> {
  private unfollow: (() => void) | null = null;
  private carried = false;

  /** `dropped` is false when the touch was taken away. */
  constructor(private readonly release: (view: View, dropped: boolean) => void) {}

  /** The engine reports a tap at the end of a drag too, since the view is still under the finger. */
  get blocksTap(): boolean {
    return this.carried || this.unfollow !== null;
  }

  /** Hears of every touch on a view; one that isn't `movable` can only become a tap. */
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

  /** Lets go of the finger; the view stays where it is. */
  stop(): void {
    this.unfollow?.();
    this.unfollow = null;
  }
}
