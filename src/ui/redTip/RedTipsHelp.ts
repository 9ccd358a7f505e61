import { Pool } from '#core/pool/Pool';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ThingTipIcon } from './ThingTipIcon';

const IDLE_HOLDERS = 10;

/** Keeps the red dots of a view, one for each object that has one. */
export class RedTipsHelp {
  private static readonly pool = new Pool(() => new RedTipsHelp(), IDLE_HOLDERS);

  private readonly dots = new Map<DisplayObject, ThingTipIcon>();

  /** One that waits for reuse, or a new one. */
  static getSelf(): RedTipsHelp {
    return RedTipsHelp.pool.take();
  }

  /** Puts a dot on an object, at a point of that object, or changes the one that is there. 0 is the plain dot. */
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

  /** Takes all dots off; the view has no more to do with this holder. */
  dispose(): void {
    for (const target of this.dots.keys()) this.hideTipIcon(target);
    RedTipsHelp.pool.giveBack(this);
  }
}
