/*
 * Draws a hero's head with the pictures for quality and arm type, and the level. The `heroId`
 * setter reads the hero once and nothing here listens for changes, so a new level appears only
 * when the id is set again.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { armIconOf } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';
import { armOf } from './ArmySource';

export class SoldierRowHead extends BaseContainer {
  gQualityBg: Image;
  gHeadImg: Image;
  gBorder: Image;
  gArmTypeIcon: Image;
  gLevelTxt: Label;

  constructor() {
    super('skins.soldierRowHead');
  }

  set heroId(heroId: number) {
    const hero = HeroManager.getInstance().getOneHeroInfoMsg(heroId);
    // Without a hero or his configuration, the former pictures and level stay.
    if (!hero?.heroConfigVo) return;
    this.gQualityBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(hero.quality));
    this.gHeadImg.loadByURL(UrlManager.getHeroHeadIconUrl(hero.heroConfigVo.headpic));
    this.gBorder.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(hero.quality));
    this.gArmTypeIcon.source = armIconOf(armOf(hero));
    this.gLevelTxt.text = `${hero.level}`;
  }
}
