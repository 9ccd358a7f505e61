/*
 * Draws the chosen hero or card with its picture, name, level, quality border, icons and stars.
 * The two update methods share showLooks and showStars and differ in where the values come from: a
 * hero brings its own level, stars and fight value, while a card is resolved through the bag to
 * the hero it belongs to. One instance is reused for successive choices, so each update has to set
 * or clear everything that the previous one may have left.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { heroIdOfItem } from '../config/materials';
import { armIconOf, typeIconOf } from '../head/heroLooks';
import { STAR_PITCH, StarLine } from '../head/StarLine';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';

const TEXT_FIGHT = 32101;

const { getLanguage } = LanguageUtil;

/** The large picture of the hero or card that lies on the altar. */
export class HeroRebirthHalfBodyItem extends BaseContainer {
  gImgHero: Image;
  gImgBorder: Image;
  gImgType: Image;
  gImgArm: Image;
  gGroupSoul: Group;
  gImgStarBg: Image;
  gGroupStars: Group;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtFight: Label;
  private gStars: StarLine;

  constructor() {
    super('skins.heroRebirthHalfBodyItem');
  }

  protected override configUI(): void {
    this.gStars = new StarLine(this.gGroupStars);
  }

  updateView(hero: HeroVo): void {
    const heroes = HeroManager.getInstance();
    // A hero without a star config is drawn with no stars, and stage 1 only serves to pick a star
    // image.
    const { starNum = 0, stage = 1 } = heroes.getStarConfig(hero.quality, hero.star) ?? {};
    this.showLooks(hero.heroId, hero.quality, hero.level);
    this.showStars(starNum, stage);
    this.gTxtFight.text = `${getLanguage(TEXT_FIGHT)}${heroes.getShownFight(hero)}`;
    this.gGroupSoul.visible = false;
  }

  updateView2(itemId: number): void {
    // An item that isn't in the bag falls back to tid 0 and color 0 instead of failing.
    const { tid = 0, color = 0 } = BagManager.getInstance().getPropById(itemId) ?? {};
    // A card has no level, stars or fight value to show here, so it is drawn at level 1 with the
    // rest left blank.
    this.showLooks(heroIdOfItem(tid), color, 1);
    this.showStars(0, 1);
    this.gTxtFight.text = '';
    this.gGroupSoul.visible = true;
  }

  private showLooks(heroId: number, quality: number, level: number): void {
    const config = HeroManager.getInstance().getHeroConfigData(heroId);
    this.gTxtName.text = config?.name ?? '';
    this.gTxtLevel.text = getLanguage(TEXT_LEVEL, level);
    paintName(this.gTxtName, quality);
    paintName(this.gTxtLevel, quality);
    this.gImgBorder.loadByURL(UrlManager.getHeroStarQualityBigBoderUrl(quality));
    if (config) this.gImgHero.loadByURL(UrlManager.getHeroImageUrl(config.headpic));
    else this.gImgHero.reset();
    this.gImgType.source = config && typeIconOf(config.type);
    this.gImgArm.source = config && armIconOf(config.armType);
  }

  private showStars(count: number, stage: number): void {
    this.gStars.show(count, UrlManager.getHeroSmallStarSource3(stage));
    // The group is as wide as its stars: 3 stars give three pitches. With 0 stars the width is 0
    // and the background is hidden too.
    this.gGroupStars.width = STAR_PITCH * count;
    this.gImgStarBg.visible = count > 0;
  }
}
