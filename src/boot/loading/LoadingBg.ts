import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import { ResourceManager } from '#engine/res/ResourceManager';
import { tween } from '#engine/time/tween';

const APPEAR_TIME = 250;

/** The background picture of the first screens. It fills screens of any height. */
export class LoadingBg extends Image {
  /**
   * The picture behind the start screen and the login. It is the same for both, so that nothing changes between them.
   */
  static readonly LOGIN = `${UrlManager.ROOT}ui/login/login/pregamebg.jpg`;

  constructor(url = '') {
    super();
    followStage(this, () => this.fitStage());
    this.addEventListener(Image.RES_READY, this.appear, this);
    if (url) this.setBgSource(url);
  }

  setBgSource(url: string): void {
    // A picture that is loaded already is shown at once, without fading in.
    this.alpha = ResourceManager.getInstance().get(url) ? 1 : 0;
    this.loadByURL(url);
  }

  /** Makes the picture cover the screen, whatever its parent's position is. */
  private fitStage(): void {
    GameUtil.setFullImgPosAndSize(this);
    this.x -= this.parent?.x ?? 0;
    this.y -= this.parent?.y ?? 0;
  }

  private appear(): void {
    if (this.alpha === 0) tween(this, { replace: true }).to({ alpha: 1 }, APPEAR_TIME);
  }
}
