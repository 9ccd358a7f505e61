/*
 * Draws a hero's head from plain numbers, so the hero needn't belong to the player. Heads come
 * from a shared pool: take one with `getItem`, fill it with `setData`, and hand it back with
 * `reset` once it is off its parent. A reused head keeps its old content until `setData` is called
 * again.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { campIconOf } from '#hero/head/heroLooks';
import { STAR_PITCH, StarLine } from '#hero/head/StarLine';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

/** The head of any player's hero in a battle's log, 76 × 76. */
export class ZhengbaHeroHead extends BaseContainer {
  private static readonly heads = new Pool(() => new ZhengbaHeroHead());

  gImgNoHero: Image;
  gHeroGroup: Group;
  gQualityBg: Image;
  gHeadImg: Image;
  gBorder: Image;
  gCampIcon: Image;
  gLevelTxt: Label;
  gStarBg: Image;
  gStarGroup: Group;
  private readonly stars: StarLine;

  constructor() {
    super('skins.zhengbaHeroHead');
    this.stars = new StarLine(this.gStarGroup);
  }

  static getItem(): ZhengbaHeroHead {
    return ZhengbaHeroHead.heads.take();
  }

  /** Gives the head back to the pool. The caller has to remove it from its parent before. */
  static reset(head: ZhengbaHeroHead): void {
    // Users may scale a head, and the next one to take it from the pool expects the normal size.
    head.scale.set(1);
    ZhengbaHeroHead.heads.giveBack(head);
  }

  /** Hero 0 is an empty place. */
  setData(heroId: number, quality = 0, level = 0, star = 0): void {
    const heroes = HeroManager.getInstance();
    const config = heroId ? heroes.getHeroConfigData(heroId) : null;
    this.gImgNoHero.visible = !config;
    this.gHeroGroup.visible = !!config;
    // For an empty place the old pictures stay loaded, but the hidden group covers them all.
    if (!config) return;
    // If there is no star configuration, the head shows no stars, and stage 1 merely completes the
    // call below.
    const { starNum = 0, stage = 1 } = heroes.getStarConfig(quality, star) ?? {};
    this.gQualityBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(quality));
    this.gHeadImg.loadByURL(UrlManager.getHeroHeadIconUrl(config.headpic));
    this.gBorder.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(quality));
    this.gCampIcon.source = campIconOf(config.belongCamp);
    this.gLevelTxt.text = LanguageUtil.getLanguage(TEXT_LEVEL, level);
    this.gStarBg.visible = starNum > 0;
    this.stars.show(starNum, UrlManager.getHeroSmallStarSource2(stage));
    // Centres the stars under the head. With a width of 76, three stars and a scaled pitch of 12,
    // x is (76 - 36) / 2 = 20.
    this.gStarGroup.x = (this.width - starNum * STAR_PITCH * this.gStarGroup.scale.x) / 2;
  }
}
