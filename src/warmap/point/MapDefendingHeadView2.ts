/*
 * Draws one hero with level, name, arm and a bar of troops, or an empty place. `setData` fills the
 * place and also empties it, since `reset` calls it without a hero. The hero id it keeps decides
 * whether later updates of the player's own heroes move the bar.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { HeroConfigVo } from '#hero/config/configs';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';

const AMOUNTS = 2;

/** A place in the army that holds a tile. It shows a hero with his troops, or is empty. */
export class MapDefendingHeadView2 extends BaseContainer {
  static readonly WIDTH = 108;

  gEmpty: Group;
  gHeadBg: Image;
  gHero: Group;
  gQualityBg: Image;
  gHead: Image;
  gFrame: Image;
  gArm: Image;
  gTxtLevel: Label;
  gTxtName: Label;
  gGroove: Image;
  gFilling: Image;
  private gBar?: UIProgressBar;
  private heroId: number;

  constructor() {
    super('skins.mapDefendingHeadView2Skin');
  }

  protected override configUI(): void {
    this.gHeadBg.loadByURL(UrlManager.getEmbattleItemBg());
    // A new place starts out empty, before anyone calls `setData`.
    this.reset();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, this.onHeroUpdate);
  }

  /** With the id of one of the player's heroes, the bar follows that hero's troops. */
  setData(hero: HeroConfigVo | null = null, quality = 0, level = 0, troops = 0, capacity = 0, heroId = 0): void {
    // This comes before the early return so that an emptied place forgets its hero. Otherwise
    // updates of that hero would still reach the hidden bar.
    this.heroId = heroId;
    this.gEmpty.visible = !hero;
    this.gHero.visible = !!hero;
    if (!hero) return;
    // The background starts at quality 1, so quality 0 gets the background of 1, while the frame
    // is asked for with 0 itself.
    this.gQualityBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(Math.max(quality, 1)));
    this.gFrame.loadByURL(UrlManager.getNewHeroHeadQualityBorderUrl(quality));
    this.gHead.loadByURL(UrlManager.getHeroHeadIconUrl(hero.headpic));
    this.gArm.load('hero_json', `hero_armType_${hero.armType}_png`);
    this.gTxtLevel.text = level + LanguageUtil.getLanguage(TEXT_LEVEL_UNIT);
    this.gTxtName.text = hero.name;
    paintName(this.gTxtName, quality);
    // The bar is made for the first hero and reused for later ones. A place that has stayed empty
    // has none.
    this.gBar ??= UIManager.createProgressBar(this.gFilling, this.gGroove, AMOUNTS, 0, 3, 3, 22);
    this.gBar.setValue(troops, capacity);
  }

  reset(): void {
    this.setData();
  }

  private onHeroUpdate({ data: hero }: LumEvent<HeroVo>): void {
    // An id of 0 means that the hero isn't one to follow, as in `MapDefendersView`, which passes
    // no id. Such a bar keeps the values from `setData`.
    if (this.heroId && hero.heroId === this.heroId) this.gBar?.setValue(hero.leftBingli, hero.totalHp, true);
  }
}
