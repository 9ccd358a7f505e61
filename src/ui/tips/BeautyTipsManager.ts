import { Pool } from '#core/pool/Pool';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { BeautyTipsView } from './BeautyTipsView';

class Shown {
  readonly views = new Map<DisplayObject, BeautyTipsView>();
}

/** Lays a hint over lists that have nothing to show yet. */
export class BeautyTipsManager {
  private static readonly pool = new Pool(() => new BeautyTipsView());

  /** Each target has one hint, which later calls move and change. */
  static showTips(
    target: DisplayObject | null | undefined,
    desc: string,
    x: number,
    y: number,
    scaleX = 1,
    scaleY = 1,
  ): void {
    if (!target) return;
    const { views } = single(Shown);
    let view = views.get(target);
    if (!view) {
      view = target.addChild(BeautyTipsManager.pool.take());
      views.set(target, view);
    }
    view.position.set(x, y);
    view.scale.set(scaleX, scaleY);
    view.desc = desc;
  }

  static hiddenTips(target: DisplayObject): void {
    const { views } = single(Shown);
    const view = views.get(target);
    if (!view) return;
    views.delete(target);
    view.removeFromParent();
    BeautyTipsManager.pool.giveBack(view);
  }
}
