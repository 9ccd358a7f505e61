/*
 * Lets the player choose one hero from a list that the caller hands in. `createHeroList` fills and
 * opens the window, and a tap on a card sends the hero and closes it. The heroes are kept beside
 * the list because a selection reports only an index.
 */
import { EventName } from '#core/bus/EventName';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroListItemView } from '../head/HeroListItemView';
import type { HeroVo } from '../own/HeroVo';

const TEXT_EMPTY = 7102026;

/** A list of heroes as large cards, from which the player picks one. The window sends the picked hero as an event. */
export class HeroListPanel extends PopPanel {
  private readonly gList = new LumScroller(HeroListItemView, 625, 0, 0, 12, 8, 10);
  private gHeroes: readonly HeroVo[] = [];

  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(52);
    this.addChild(this.gList).anchors = { left: 6, top: 84, bottom: 21 };
    this.gList.setOrientation('rows', 3);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.pick, this);
    this.setCloseBtnTop();
  }

  /**
   * The array is kept without a copy, and `pick` looks up the index in it, so its order must not
   * change while the window is open.
   */
  createHeroList(heroes: readonly HeroVo[]): void {
    this.gHeroes = heroes;
    this.gList.dataProvider = heroes;
    BeautyTipsManager.showIfNone(this, heroes.length, TEXT_EMPTY);
    this.open();
  }

  private pick({ data: index }: EngineEvent): void {
    this.appDispatcher(EventName.HERO_LIST_SELECT_ITEM, this.gHeroes[Number(index)]);
    this.close();
  }
}
