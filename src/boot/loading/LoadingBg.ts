import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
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
    this.addEventListener(Image.RES_READY, this.appear, this);
    if (url) this.setBgSource(url);
  }

  setBgSource(url: string): void {
    GameUtil.setFullImgPosAndSize(this);
    // What is there already is seen at once.
    this.alpha = ResourceManager.getInstance().get(url) ? 1 : 0;
    this.loadByURL(url);
  }

  private appear(): void {
    if (this.alpha === 0) tween(this, { replace: true }).to({ alpha: 1 }, APPEAR_TIME);
  }
}
