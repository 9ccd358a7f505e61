/*
 * Fills one cell of the preview from a milestone: the hero's head and frame, the number of cities
 * at which it is reached, and a mark if that has happened.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { BattlePreVo } from '../data/MapManager';

const TEXT_AT_CITY = 1000835;

/** One milestone in the preview. */
export class BattlePreHeroIcon extends BaseContainer {
  gImgHead: Image;
  gImgFrame: Image;
  gImgReached: Image;
  gTxtCities: Label;

  constructor() {
    super('skins.battlePreHeroIconSkin');
  }

  setData({ heroId, icon, state, region }: BattlePreVo): void {
    // A hero without configuration gets quality 0 and head 0 instead of an error.
    const { quality = 0, headpic = 0 } = HeroManager.getInstance().getHeroConfigData(heroId) ?? {};
    const isReached = state !== 0;
    // Here `region` is a count of cities taken in the whole campaign, not a region's id.
    this.gTxtCities.text = LanguageUtil.getLanguage(TEXT_AT_CITY, region);
    this.gImgReached.source = `city_json.had_${icon}_png`;
    this.gImgReached.visible = isReached;
    this.gImgFrame.source = `skin_equip_frame_json.skin_equip_frame_${quality}_png`;
    this.gImgHead.loadByURL(
      isReached ? UrlManager.getHeroHeadNoActiveIconUrl(headpic) : UrlManager.getHeroHeadIconUrl(headpic),
    );
  }
}
