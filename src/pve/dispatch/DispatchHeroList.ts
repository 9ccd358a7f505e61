import type { LumEvent } from '#core/bus/LumEvent';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { CellSource } from '#engine/list/List';
import type { HeroVo } from '#hero/own/HeroVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { type DispatchHero, DispatchHeroItem } from './DispatchHeroItem';

/** The tabs: all heroes, and then one tab for each camp. */
const TAB_TEXTS = [7618000, 991100, 991101, 991102, 1000684];
const TAB = { width: 118, labelSize: 24 };
const A_ROW = 5;

/**
 * The heroes to choose from, below five tabs. It is 600 × 480 large. The subclass has to keep the choice in its own
 * manager.
 */
export abstract class DispatchHeroList extends BaseContainer {
  gGroupList: Group;
  gTxtEmpty: Label;
  private gTabs: TabBar;
  private gList: LumScroller;
  private gHeroes: readonly HeroVo[] = [];

  constructor(cell: CellSource = DispatchHeroItem) {
    super('skins.expeditionHeroList');
    this.gTabs = this.addChild(new TabBar(2, 'page'));
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(TAB.width, LanguageUtil.getLanguage(id), TAB.labelSize)));
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, () => this.selectTab(this.gTabs.index, true));
    this.gList = this.gGroupList.addChild(new LumScroller(cell, this.gGroupList.width, this.gGroupList.height));
    this.gList.setOrientation('rows', A_ROW);
    // The list gets higher together with its place, which may grow on a tall phone.
    for (const part of [this, this.gList]) part.anchors = { top: 0, bottom: 0 };
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) => {
      if (this.gHeroes[data]) this.touchHero(this.gHeroes[data]);
    });
  }

  protected abstract heroesOf(tab: number): readonly HeroVo[];

  protected abstract marksOf(hero: HeroVo): Omit<DispatchHero, 'vo'>;

  protected abstract touchHero(hero: HeroVo): void;

  selectTab(index: number, force = false): void {
    if (index === this.gTabs.index && !force) return;
    this.gTabs.changeIndexOnly(index);
    this.gHeroes = this.heroesOf(index);
    this.gTxtEmpty.visible = !this.gHeroes.length;
    this.gList.stopAnimation();
    this.gList.updateData(this.rows, true);
  }

  /** Call this when the choice has changed. */
  updateMarks(): void {
    this.gList.updateData(this.rows);
  }

  override deActive(): void {
    super.deActive();
    this.gList.stopAnimation();
  }

  private get rows(): DispatchHero[] {
    return this.gHeroes.map((vo) => ({ vo, ...this.marksOf(vo) }));
  }
}
