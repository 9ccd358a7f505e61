/*
 * Draws one captive as a small portrait with a frame, a name and a status badge. The constructor
 * fills it from a status record and keeps the reference, so the window can later read a changed
 * status from the same object and hand it back to updateStatus. The portrait turns grey once the
 * captive is in prison.
 */
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { CityHeroStatus } from './CityHeroStatus';
import type { CityHeroStatusVo } from './CityHeroStatusVo';

const BADGES: Partial<Record<CityHeroStatus, string>> = {
  [CityHeroStatus.HERO_KILL]: 'capitalate_json.icon_1_png',
  [CityHeroStatus.HERO_RELEASE]: 'capitalate_json.icon_2_png',
  [CityHeroStatus.HERO_CAPITALATE]: 'capitalate_json.icon_3_png',
};

/** One head in the row of captives. */
export class CityHeroCapitalateHeadIcon extends BaseContainer {
  gImgFrame: Image;
  gImgHead: Image;
  gImgBadge: Image;
  gImgSelected: Image;
  gTxtName: Label;
  private gVo: CityHeroStatusVo;

  constructor(captive: CityHeroStatusVo) {
    super('skins.heroCapitalateHeadIcon');
    this.setHeroStatusVo(captive);
  }

  setHeroStatusVo(captive?: CityHeroStatusVo): void {
    if (!captive) return;
    this.gVo = captive;
    // The badge comes before the hero lookup, so it is set even when there is no configuration for
    // the hero.
    this.updateStatus(captive.heroStatus);
    const hero = captive.heroCinfigVo;
    if (!hero) return;
    this.gImgFrame.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(hero.quality));
    this.gImgHead.loadByURL(UrlManager.getHeroHeadIconUrl(hero.headpic));
    this.gTxtName.text = hero.name;
    paintName(this.gTxtName, hero.quality);
  }

  getCityHeroStatus(): CityHeroStatusVo {
    return this.gVo;
  }

  updateStatus(status: CityHeroStatus): void {
    // A status without a badge, such as HERO_CAPTURE, clears the image that an earlier status
    // left.
    this.gImgBadge.source = BADGES[status] ?? null;
    this.gImgHead.filters = status === CityHeroStatus.HERO_KILL ? [Image.GRAY_FILTER] : null;
  }

  set selected(value: boolean) {
    this.gImgSelected.visible = value;
  }

  reset(): void {
    this.gTxtName.text = '';
    this.gImgHead.reset();
    this.gImgFrame.reset();
  }
}
