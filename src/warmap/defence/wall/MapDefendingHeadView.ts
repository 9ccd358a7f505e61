import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import type { HeroConfigVo } from '#hero/config/configs';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';

/** A place in a row of defenders. It shows a hero above a bar of his troops, or is empty. */
export class MapDefendingHeadView extends BaseContainer {
  static readonly WIDTH = 108;

  gHeadPlace: Group;
  gTroops: Group;
  gGroove: Image;
  gFilling: Image;
  private gHead: HeroCommonHeadGrid;
  private gBar: UIProgressBar;
  private heroId: number;

  constructor() {
    super('skins.mapDefendingHeadView');
  }

  protected override configUI(): void {
    this.gHead = this.gHeadPlace.addChild(new HeroCommonHeadGrid());
    this.gHead.showArmyType = false;
    this.gBar = UIManager.createProgressBar(this.gFilling, this.gGroove, 0, 0, 3, 3);
    this.reset();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, this.onHeroUpdate);
  }

  /** The scale at which the row shows this view. */
  set shownAt(scale: number) {
    this.gHead.shownAt = scale;
  }

  /** With the id of one of the player's heroes, the view also shows his stars, and the bar follows his troops. */
  setData(hero: HeroConfigVo | null = null, level = 0, troops = 0, capacity = 0, heroId = 0, quality = 0): void {
    if (!hero) return;
    const star = HeroManager.getInstance().getOneHeroInfoMsg(heroId)?.star ?? 0;
    this.heroId = heroId;
    this.gHead.data = { heroConfigVo: hero, level, quality: quality || hero.quality, star };
    this.gTroops.visible = true;
    this.gBar.setValue(troops, capacity);
  }

  reset(): void {
    this.heroId = 0;
    this.gHead.data = null;
    this.gTroops.visible = false;
  }

  private onHeroUpdate({ data: hero }: LumEvent<HeroVo>): void {
    if (this.heroId && hero.heroId === this.heroId) this.gBar.setValue(hero.leftBingli, hero.totalHp, true);
  }
}
