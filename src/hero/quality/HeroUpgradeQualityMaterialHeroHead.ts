/*
 * Draws the head of a quality step's hero for use as a material. The portrait comes from the hero
 * id, while the background and border belong to the quality just below the step's own. Whether the
 * player owns the hero decides which of two groups shows: the one with the level, or the one for a
 * missing hero.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import type { HeroUpgradeQualityConfigVo } from './HeroUpgradeQualityConfigVo';

/** The hero of a step as a material, with the level that he needs. The head is 85 × 85. */
export class HeroUpgradeQualityMaterialHeroHead extends BaseItemRenderer<HeroUpgradeQualityConfigVo> {
  gImgBg: Image;
  gImgHead: Image;
  gImgBorder: Image;
  gGroupLevel: Group;
  gTxtLevel: Label;
  gGroupMissing: Group;

  constructor() {
    super('skins.heroUpgradeQualityMaterialHeroHead');
  }

  protected override drawRow(step: HeroUpgradeQualityConfigVo): void {
    const isOwned = HeroManager.getInstance().checkHasHeroId(step.heroId);
    this.gImgHead.loadByURL(UrlManager.getHeroHeadIconUrl(step.heroId));
    // One less than the step's quality: a step to quality 5 shows the background and border of 4.
    this.gImgBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(step.quality - 1));
    this.gImgBorder.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(step.quality - 1));
    this.gGroupLevel.visible = isOwned;
    this.gGroupMissing.visible = !isOwned;
    // Green once the step reports its hero limit as reached, red until then.
    this.gTxtLevel.htmlText = HtmlUtil.color(
      `Lv.${step.limitHeroLv}`,
      step.isReachHeroLimit ? ColorUtil.GREEN_STR : ColorUtil.RED_STR,
    );
  }
}
