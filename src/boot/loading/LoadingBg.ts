import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';

/** The painting behind a loading screen; it fills screens of any height. */
export class LoadingBg extends Image {
  setBgSource(url: string): void {
    GameUtil.setFullImgPosAndSize(this);
    this.loadByURL(url);
  }
}
