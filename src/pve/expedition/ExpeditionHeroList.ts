/*
 * Supplies the dispatch window's picker with heroes and their marks, and turns touches into
 * selection events. It keeps no selection of its own: the window updates the manager on such an
 * event, and the marks are then read back from there.
 */
import { EventName } from '#core/bus/EventName';
import type { HeroVo } from '#hero/own/HeroVo';
import { Message } from '#ui/message/Message';
import { DispatchHeroItem } from '../dispatch/DispatchHeroItem';
import { DispatchHeroList } from '../dispatch/DispatchHeroList';
import { ExpeditionManager } from './ExpeditionManager';
import type { ExpeditionVo } from './ExpeditionVo';

const TEXT_FULL = 994124;

const manager = () => ExpeditionManager.getInstance();

export class ExpeditionHeroItem extends DispatchHeroItem {}

export class ExpeditionHeroList extends DispatchHeroList {
  private gConfigId = 0;

  constructor() {
    super(ExpeditionHeroItem);
  }

  setData({ configId }: ExpeditionVo): void {
    this.gConfigId = configId;
  }

  override active(): void {
    super.active();
    this.listen(EventName.EXPEDITION_HERO_ITEM_AUTO_SELECTED, this.updateMarks);
    this.listen(EventName.EXPEDITION_HERO_ITEM_DELETE, this.updateMarks);
    // Must come before the tab is selected, because `heroesOf` filters the array that this call
    // builds.
    manager().initHeroVoArray();
    this.selectTab(0, true);
  }

  protected heroesOf(tab: number): HeroVo[] {
    // The tab number serves as the camp, with 0 for all. It has to be set first, since the getter
    // below filters by it.
    manager().campSelectType = tab;
    return manager().campHeroVoArray;
  }

  protected marksOf(hero: HeroVo) {
    return { isSelected: manager().isHeroSelected(hero), isAway: manager().isHeroDispatching(hero) };
  }

  protected touchHero(heroVo: HeroVo): void {
    const { isSelected, isAway } = this.marksOf(heroVo);
    if (isAway) return;
    // A full party blocks additions only, so a selected hero can still be touched to take him out.
    if (!isSelected && manager().isSelectedHeroFull(this.gConfigId)) Message.say(TEXT_FULL);
    else this.appDispatcher(EventName.EXPEDITION_HERO_ITEM_SELECTED, { select: !isSelected, heroVo });
    this.updateMarks();
  }
}
