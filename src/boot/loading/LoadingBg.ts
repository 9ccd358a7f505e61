import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import { ResourceManager } from '#engine/res/ResourceManager';
import { tween } from '#engine/time/tween';

const APPEAR_TIME = 250;

/** The painting behind the first screens; it fills screens of any height. */
export class LoadingBg extends Image {
  /** Lies behind the page's start, the login, and all that comes before it, so that these are one place. */
  static readonly LOGIN = `${UrlManager.ROOT}ui/login/login/pregamebg.jpg`;

  constructor(url = '') {
    super();
    followStage(this, () => this.fitStage());
    this.addEventListener(Image.RES_READY, this.appear, this);
    if (url) this.setBgSource(url);
  }

  setBgSource(url: string): void {
    // What is there already is seen at once.
    this.alpha = ResourceManager.getInstance().get(url) ? 1 : 0;
    this.loadByURL(url);
  }

  /** Whatever it belongs to, it covers the screen. */
  private fitStage(): void {
    GameUtil.setFullImgPosAndSize(this);
    this.x -= this.parent?.x ?? 0;
    this.y -= this.parent?.y ?? 0;
  }

  private appear(): void {
    if (this.alpha === 0) tween(this, { replace: true }).to({ alpha: 1 }, APPEAR_TIME);
  }
}
