/*
 * Builds a land's lock out of clouds, a lock picture and a plate with the required city level. The
 * children are created once in `configUI`, which has to run before `setData` because that writes
 * to the label. The plate and the message on a tap use the same text.
 */
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { Label } from '#ui/text/Label';

const TEXT_OPENS_AT = 32060;
const CLOUDS = [
  ['cloud_2.png', -500, -300],
  ['cloud_3.png', -300, -20],
] as const;
const PLATE_WIDTH = 168;

/** The lock on a land that isn't open yet. The origin is its middle. */
export class MainCityLandLockItem extends BaseContainer {
  /**
   * Set in `configUI`, not here: an initializer would run after the base constructor and overwrite
   * anything assigned during it.
   */
  private gMainCityLv: number;
  private gTxt: Label;

  protected override configUI(): void {
    this.touchEnabled = false;
    this.gMainCityLv = 0;
    for (const [file, x, y] of CLOUDS) {
      const cloud = this.picture(x, y);
      cloud.loadByURL(UrlManager.getMainCityMovieUrl(file));
      cloud.scale.set(3);
    }
    const lock = this.picture(-46, -46);
    lock.load('mapItem_json', 'mainCity_langlock_png');
    // Only the lock picture takes taps; `picture` switches them off for the clouds and the plate.
    lock.touchEnabled = true;
    this.onTap(lock, () => Message.show(this.condition));
    const plate = this.picture(-PLATE_WIDTH / 2, 60);
    plate.load('mainCityMap_json', 'mainCityMap_LBg_png');
    plate.width = PLATE_WIDTH;
    plate.height = 32;
    this.gTxt = this.addChild(new Label());
    this.gTxt.touchEnabled = false;
    this.gTxt.size = 22;
    this.gTxt.y = 64;
  }

  setData(mainCityLv: number): void {
    this.gMainCityLv = mainCityLv;
    this.gTxt.text = this.condition;
    // The width is read after the text is set, since it depends on it. A width of 101 gives x =
    // -51, which centres the label on the origin at a whole pixel.
    this.gTxt.x = -Math.round(this.gTxt.width / 2);
  }

  private get condition(): string {
    return LanguageUtil.getLanguage(TEXT_OPENS_AT, this.gMainCityLv);
  }

  private picture(x: number, y: number): Image {
    const image = this.addChild(new Image());
    image.touchEnabled = false;
    image.position.set(x, y);
    return image;
  }
}
