import { EventName } from '#core/bus/EventName';
import type { Point } from '#engine/display/DisplayObject';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import { PanelTabType } from '../info/PanelTabType';
import { HeroManager } from '../own/HeroManager';
import { HeroListHead } from './HeroListHead';
import { orderMissingHeroes, orderOwnedHeroes } from './heroOrders';

const PER_ROW = 4;
const TOP = 15;
const HEAD = { width: 158, height: 172 };
const GAP = 16;

/** A list of heads in rows of four: the player's heroes, or those whom he lacks. */
export class HeroEnterShowOwnListGroup extends BaseContainer {
  static readonly TYPE_ACTIVE = 0;
  static readonly TYPE_NOT_ACTIVE = 1;
  static readonly ROW_ITEM_COUNT = PER_ROW;
  static readonly ITEM_START_Y = TOP;
  static readonly ITME_HEIGHT = HEAD.height;
  static readonly ITEM_TO_ITEM_DISTANCE = GAP;

  private gList: LumScroller;
  private gType: number = HeroEnterShowOwnListGroup.TYPE_ACTIVE;
  private gIds: readonly number[] = [];

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(HeroListHead, 640, 0, 0, GAP, 4, TOP));
    this.gList.setOrientation('rows', PER_ROW);
    this.gList.anchors = { top: 5, bottom: 0 };
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.showHero, this);
  }

  get heroIds(): readonly number[] {
    return this.gIds;
  }

  override get contentHeight(): number {
    return this.getListHeightByLength(this.gIds.length);
  }

  /** Shows one of the two lists, sorted again, from its beginning. */
  update(type: number): void {
    this.gType = type;
    this.gIds = this.showsOwned ? orderOwnedHeroes() : orderMissingHeroes();
    this.gList.dataProvider = this.gIds;
  }

  /** Redraws the list without sorting it, since the arrows in the hero's window follow the same order. */
  refresh(): void {
    const { showAllViewActiveIdList: owned, showAllViewNoActiveIdList: missing } = HeroManager.getInstance();
    this.gIds = this.showsOwned ? (owned ?? orderOwnedHeroes()) : (missing ?? orderMissingHeroes());
    this.gList.updateData(this.gIds);
  }

  initScroll(): void {
    this.gList.dataProvider = this.gIds;
  }

  getItemIndex(heroId: number): number | undefined {
    const index = this.gIds.indexOf(heroId);
    return index < 0 ? undefined : index;
  }

  getItemXByListIndex(index: number): number {
    return (index % PER_ROW) * HEAD.width;
  }

  getItemYByListIndex(index: number): number {
    return Math.floor(index / PER_ROW) * (HEAD.height + GAP) + TOP;
  }

  getListHeightByLength(length: number): number {
    return Math.ceil(length / PER_ROW) * (HEAD.height + GAP) + TOP;
  }

  sortItem(a: Point, b: Point): number {
    return a.y - b.y || a.x - b.x;
  }

  /** Scrolls to a head, and returns the middle of its face. */
  reveal(index: number): Point {
    const { gList } = this;
    this.arrange();
    const y = this.getItemYByListIndex(index);
    gList.scrollV = Math.max(0, y + HEAD.height - gList.height);
    return { x: this.getItemXByListIndex(index) + HEAD.width / 2, y: gList.y + y - gList.scrollV + 72 };
  }

  private get showsOwned(): boolean {
    return this.gType === HeroEnterShowOwnListGroup.TYPE_ACTIVE;
  }

  /** Listens to the list, not to `HERO_HEAD_CLICK_EVENT`: heads in a picker above this window send that event too. */
  private showHero({ data: index }: EngineEvent): void {
    const heroes = HeroManager.getInstance();
    const heroId = this.gIds[Number(index)];
    const currentHeroVo = heroes.getHeroConfigData(heroId);
    if (heroes.checkHasHeroId(heroId))
      this.appDispatcher(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_INFO_TAB, heroId]);
    else if (currentHeroVo) this.appDispatcher(EventName.SHOW_HERODETAILS_PANEL, { currentHeroVo, heroArr: this.gIds });
  }
}
