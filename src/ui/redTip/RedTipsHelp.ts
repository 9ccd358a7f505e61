import { Pool } from '#core/pool/Pool';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ThingTipIcon } from './ThingTipIcon';

const IDLE_HOLDERS = 10;

/** Shows and hides the red dots of a view. Each object can have one dot. */
export class RedTipsHelp {
  private static readonly pool = new Pool(() => new RedTipsHelp(), IDLE_HOLDERS);

  private readonly dots = new Map<DisplayObject, ThingTipIcon>();

  /** Takes an instance from the pool, or creates one. */
  static getSelf(): RedTipsHelp {
    return RedTipsHelp.pool.take();
  }

  /**
   * Shows a red dot on an object, or changes the dot that it has. The point is relative to the object. If `number` is
   * 0, the dot has no number.
   */
  showTipIcon(target: DisplayObject, x = 0, y = 0, number = 0, scale = 1): void {
    let dot = this.dots.get(target);
    if (!dot) {
      dot = target.addChild(ThingTipIcon.getSelf());
      this.dots.set(target, dot);
    }
    dot.position.set(x, y);
    dot.scale.set(scale, scale);
    dot.setNum(number);
  }

  hideTipIcon(target: DisplayObject): void {
    const dot = this.dots.get(target);
    if (!dot) return;
    this.dots.delete(target);
    dot.removeFromParent();
    dot.dispose();
  }

  resetTipsIconPos(target: DisplayObject, x: number, y: number): void {
    this.dots.get(target)?.position.set(x, y);
  }

  /** Removes all dots and returns this instance to the pool. The view mustn't use it any more. */
  dispose(): void {
    for (const target of this.dots.keys()) this.hideTipIcon(target);
    RedTipsHelp.pool.giveBack(this);
  }
}
