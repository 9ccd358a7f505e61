import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BeautyTipsView } from './BeautyTipsView';

function onLeave(this: DisplayObject): void {
  BeautyTipsManager.hiddenTips(this);
}

class Shown {
  readonly views = new Map<DisplayObject, BeautyTipsView>();
}

/** Shows a hint in place of an empty list. */
export class BeautyTipsManager {
  private static readonly pool = new Pool(() => new BeautyTipsView());

  /**
   * Shows why a list is empty if `count` is 0, and hides the hint otherwise. By default, it is in the middle of a main
   * window.
   */
  static showIfNone(
    target: DisplayObject,
    count: number,
    textId: number,
    x = 159,
    y = 320,
    scale = 1,
  ): BeautyTipsView | null {
    if (!count) return BeautyTipsManager.showTips(target, LanguageUtil.getLanguage(textId), x, y, scale, scale);
    BeautyTipsManager.hiddenTips(target);
    return null;
  }

  /**
   * Shows a hint on a target. Each target has only one hint, so another call changes it. The hint is removed when the
   * target leaves the stage.
   */
  static showTips(
    target: DisplayObject | null | undefined,
    desc: string,
    x: number,
    y: number,
    scaleX = 1,
    scaleY = 1,
  ): BeautyTipsView | null {
    if (!target) return null;
    const { views } = single(Shown);
    let view = views.get(target);
    if (!view) {
      view = target.addChild(BeautyTipsManager.pool.take());
      views.set(target, view);
      target.addEventListener(EngineEvent.REMOVED_FROM_STAGE, onLeave, target);
    }
    view.anchors = null;
    view.position.set(x, y);
    view.scale.set(scaleX, scaleY);
    view.desc = desc;
    return view;
  }

  static hiddenTips(target: DisplayObject): void {
    const { views } = single(Shown);
    const view = views.get(target);
    if (!view) return;
    views.delete(target);
    target.removeEventListener(EngineEvent.REMOVED_FROM_STAGE, onLeave, target);
    view.removeFromParent();
    BeautyTipsManager.pool.giveBack(view);
  }
}
