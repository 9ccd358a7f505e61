/*
 * Fades a red frame in and out over the stage for as long as a set of warnings isn't empty. The
 * static functions all work on one shared instance, so callers in different places add to and
 * delete from the same set. The first warning starts the endless fade, and hiding the last one
 * ends it. A warning shown twice is held once, so one `hide` is enough.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { stopTweens, tween } from '#engine/time/tween';
import { RedBorderType } from './RedBorderType';

/**
 * Milliseconds for one fade, in or out, so a whole pulse takes 1400.
 */
const PULSE = 700;

/**
 * A pulsing red border around the screen, which is shown while the player is warned of an attack. Touches go through
 * it.
 */
export class RedBorder extends Container {
  private readonly warnings = new Set<RedBorderType>();
  private readonly image = this.addChild(new Image());

  constructor() {
    super();
    this.touchChildren = false;
    this.image.loadByURL(UrlManager.getRedBorderUrl());
    this.image.scale9Grid = { x: 79, y: 79, width: 2, height: 2 };
    followStage(this, () => {
      this.image.width = GameUtil.stageWidth;
      this.image.height = GameUtil.stageHeight;
    });
  }

  static getInstance(): RedBorder {
    return single(RedBorder);
  }

  static readonly show = (type?: RedBorderType) => RedBorder.getInstance().show(type);
  static readonly hide = (type?: RedBorderType) => RedBorder.getInstance().hide(type);

  show(type = RedBorderType.WARFARE_WARNING): void {
    const begins = !this.warnings.size;
    this.warnings.add(type);
    LayerManager.topLayer2.addChild(this);
    // A further warning joins the running pulse. Restarting it would make the border jump to
    // transparent.
    if (!begins) return;
    this.alpha = 0;
    tween(this, { loop: true, replace: true }).to({ alpha: 1 }, PULSE).to({ alpha: 0 }, PULSE);
  }

  hide(type = RedBorderType.WARFARE_WARNING): void {
    this.warnings.delete(type);
    if (!this.warnings.size) this.remove();
  }

  /** Removes the border, even if there are still warnings. */
  remove(): void {
    // `show` starts the fade only if the set is empty, so a warning left here would bring the
    // border back without its pulse.
    this.warnings.clear();
    stopTweens(this);
    this.removeFromParent();
  }
}
