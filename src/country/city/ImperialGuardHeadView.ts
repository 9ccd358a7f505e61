/*
 * Fills the card of a guard from his record. The hero's configuration supplies the portrait and
 * the arm, the quality decides the frame and the name's colour, and quality and star together
 * decide the row of stars.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { ImperialGuardsVo } from './configs';

const TEXT_NAME = 32476;

/** One of the guards of a capital. */
export class ImperialGuardHeadView extends BaseContainer {
  gImgHead: Image;
  gImgFrame: Image;
  gImgArm: Image;
  gGroupStars: Group;
  gTxtLevel: Label;
  gTxtName: Label;

  constructor() {
    super('skins.imperialGuardHeadView');
  }

  show({ heroId, quality, star, level }: ImperialGuardsVo): void {
    const heroes = HeroManager.getInstance();
    const hero = heroes.getHeroConfigData(heroId);
    // Only the portrait and the arm need the hero's configuration; the rest is drawn without it.
    if (hero) {
      this.gImgHead.loadByURL(UrlManager.getHeroHeadIconUrl(hero.headpic));
      this.gImgArm.source = `hero_json.hero_armType_${hero.armType}_png`;
    }
    this.gImgFrame.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(quality));
    this.gTxtName.htmlText = HtmlUtil.color(LanguageUtil.getLanguage(TEXT_NAME), ColorUtil.getPropColorStr(quality));
    this.gTxtLevel.text = LanguageUtil.getLanguage(TEXT_LEVEL, level);
    // Without a configuration for this quality and star, the guard gets no stars.
    const { starNum = 0, stage = 0 } = heroes.getStarConfig(quality, star) ?? {};
    // Clears the row first, since `show` may run again on the same view: three stars after two
    // would otherwise make five.
    this.gGroupStars.removeChildren();
    for (let i = 0; i < starNum; i++)
      this.gGroupStars.addChild(new Image()).source = UrlManager.getHeroSmallStarSource3(stage);
  }
}
