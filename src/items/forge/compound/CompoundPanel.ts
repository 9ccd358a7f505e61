/*
 * Runs the forge's window: a tab picks a compound type, a list picks a group in it, and a second
 * list picks the product. Each step chooses a default for the next one and ends with an event that
 * tells the page what to draw. The treasures have a page of their own and hide both lists. Apart
 * from that tab, a compound type is the tab index less 1. The buttons send events with the current
 * choice, and changes of bag, money or treasures refresh the red dots.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { TapGuard } from '#ui/widget/TapGuard';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { BagManager } from '../../bag/BagManager';
import { PropConst } from '../../prop/PropConst';
import { PropManager } from '../../prop/PropManager';
import { CompoundManager } from '../CompoundManager';
import { CompoundType } from '../recipes';
import { TEXT_NO_JEWELS } from '../texts';
import { TreasureCompoundTabView } from '../treasure/TreasureCompoundTabView';
import { CompositeGrid } from './CompositeGrid';
import { CompoundTabItem } from './CompoundTabItem';
import { EquipCompoundView } from './EquipCompoundView';
import { JewelCompoundView } from './JewelCompoundView';

const TEXT_ASK_ONE_KEY = 44066;
/**
 * In the same order as the page classes and, after the treasures, as the compound types.
 */
const TAB_TEXTS = [7303000, 7303001, 7303002, 7303003];
/** The id before the names of the groups. Each compound type has ten ids. */
const GROUP_NAMES = 7303100;
const NAMES_A_TYPE = 10;
const TITLE = 27;
/** The system parameter with the main-city level from which one button compounds all jewels. */
const ONE_KEY_LEVEL = 1177;
/** The tab of the player's treasures. The compound types follow, in their order. */
const TREASURES = 0;
const TAB_PITCH = 141;
const CELL_PITCH = 130;

const forge = () => CompoundManager.getInstance();

/** The forge's window. The pages of what is made at once share its lists and its buttons. */
export class CompoundPanel extends PopTabPanel {
  gGrpChoice: Group;
  gTabScroll: Scroller;
  gGrpTabs: Group;
  gCompositeScroll: Scroller;
  gGrpComposites: Group;
  gBtnCompound: SimpleButton;
  gBtnOneKey: SimpleButton;
  private gCompoundType = 0;
  /**
   * The index of the chosen group within the compound type.
   */
  private gCompositeType = 0;
  /**
   * The id of the chosen product, or 0 if the group has none.
   */
  private product = 0;
  /**
   * These tabs are kept and reused, while the product cells below are built anew for each group.
   */
  private readonly gTabItemArray: CompoundTabItem[] = [];
  private readonly gCompositeItemArray: CompositeGrid[] = [];
  private readonly guard = new TapGuard(300);

  constructor() {
    super('skins.compoundPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
    this.onTap(this.gBtnCompound, this.compound);
    this.onTap(this.gBtnOneKey, this.compoundAll);
  }

  protected override initClasss(): void {
    // The equipment view serves two tabs and tells them apart by the compound type that setIndex
    // passes.
    this.gClass = [TreasureCompoundTabView, EquipCompoundView, EquipCompoundView, JewelCompoundView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  /** Opens the window at a tab. With −1 it takes the first tab that has a red dot. */
  override showPanel(tab: number, [compositeType, product]: readonly (number | undefined)[] = []): void {
    const firstMarked = TAB_TEXTS.findIndex((_, index) => this.isMarked(index));
    // An index without a text, such as −1, falls back to the first marked tab. If none is marked,
    // the search gives −1 and the treasures open.
    super.showPanel(TAB_TEXTS[tab] ? tab : Math.max(TREASURES, firstMarked));
    this.showChoice(compositeType, product);
  }

  override setIndex(index: number, _data?: unknown, force?: boolean, jump?: boolean): void {
    // The page receives its compound type as an array, so tab 3 passes [2]. The data handed in by
    // the caller is ignored.
    super.setIndex(index, [index - 1], force, jump);
    this.gGrpChoice.visible = index !== TREASURES;
  }

  protected override onTabChangeHandler(): void {
    super.onTabChangeHandler();
    this.showChoice();
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.checkTipsIcon);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.checkTipsIcon);
    this.listenPerFrame(EventName.TREASURE_COMPOUNDING_UPDATE, this.checkTipsIcon);
  }

  override deActive(): void {
    super.deActive();
    this.dropCells();
  }

  override checkTipsIcon(): void {
    // The player sees the jewels that he makes here, so they don't light the dot of new jewels.
    if (this.gCurIndex - 1 === CompoundType.JEWEL) forge().needTipJewel = false;
    // The jewel flag has to be cleared before this loop, or the open jewel tab would be marked
    // once more.
    for (const index of TAB_TEXTS.keys()) this.markTab(index, this.isMarked(index));
    for (const [index, tab] of this.gTabItemArray.entries())
      tab.setBubbleState(forge().getCompositeBubbleState(this.gCompoundType, index));
    for (const cell of this.gCompositeItemArray)
      cell.setBubbleState(forge().checkCompositeMaterialEnough(cell.propVo?.tid ?? 0));
  }

  /** Shows a compound type. If no group or product is given, the first one with a red dot is chosen. */
  refreshData(compoundType: number, compositeType = -1, product = 0): void {
    // Must be set first, because buildTabs and selectTabItem read it.
    this.gCompoundType = compoundType;
    const isJewels = compoundType === CompoundType.JEWEL;
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    this.gBtnOneKey.visible = isJewels && mainCityLevel >= param(ONE_KEY_LEVEL);
    const groups = forge().getConfigDataArray(compoundType);
    this.buildTabs(groups.length);
    const firstMarked = groups.findIndex((_, index) => forge().getCompositeBubbleState(compoundType, index));
    // The default of −1 has no group, so the first marked one is taken, or group 0 if none is
    // marked.
    const chosen = groups[compositeType] ? compositeType : Math.max(0, firstMarked);
    // buildTabs has to come before, since the scroll position depends on the width that it sets.
    scrollTo(this.gTabScroll, chosen, groups.length, TAB_PITCH);
    this.selectTabItem(chosen, product);
  }

  private showChoice(compositeType?: number, product?: number): void {
    if (this.gCurIndex !== TREASURES) this.refreshData(this.gCurIndex - 1, compositeType, product);
  }

  /**
   * The treasures are marked for a finished piece or for their own bubble state. Other tabs need a
   * recipe that can be paid for, and jewels need the flag as well.
   */
  private isMarked(tab: number): boolean {
    if (tab === TREASURES) return forge().hasTreasurCompoundFinished() || forge().getTreasureBubbleState();
    // Nearly always some jewel can be made, so only new jewels light the dot.
    if (tab - 1 === CompoundType.JEWEL && !forge().needTipJewel) return false;
    return forge().getAffordableRecipe(tab - 1) !== null;
  }

  private buildTabs(count: number): void {
    const tabs = this.gTabItemArray;
    // Tabs are added when needed but not removed. After a type with 6 groups, one with 4 hides the
    // last two. Each handler keeps its own index, which stays right for whatever type is shown.
    while (tabs.length < count) {
      const index = tabs.length;
      const tab = this.gGrpTabs.addChild(new CompoundTabItem());
      this.onTap(tab, () => index !== this.gCompositeType && this.selectTabItem(index));
      tabs.push(tab);
    }
    tabs.forEach((tab, index) => {
      tab.visible = index < count;
      if (tab.visible) tab.setData(nameOfGroup(this.gCompoundType, index));
    });
    centre(this.gTabScroll, count * TAB_PITCH);
  }

  /**
   * Rebuilds the products of a group and chooses one. The dots come last, since the new cells have
   * none yet.
   */
  private selectTabItem(compositeType: number, wanted = 0): void {
    this.gCompositeType = compositeType;
    for (const [index, tab] of this.gTabItemArray.entries()) tab.selected = index === compositeType;
    const products = forge()
      .getConfigDataArray(this.gCompoundType, compositeType)
      .map(({ equip_id }) => equip_id);
    this.refreshCompositeItemList(products);
    // A wanted product that isn't in the group gives −1, just as if nothing can be made, and the
    // first cell is chosen then.
    const found = wanted
      ? products.indexOf(wanted)
      : products.findIndex((tid) => forge().checkCompositeMaterialEnough(tid));
    const place = Math.max(0, found);
    scrollTo(this.gCompositeScroll, place, products.length, CELL_PITCH);
    // An empty group announces product 0, which clears the earlier choice.
    this.selectCompositeItem(products[place] ?? 0);
    this.checkTipsIcon();
  }

  private refreshCompositeItemList(products: readonly number[]): void {
    this.dropCells();
    products.forEach((tid, place) => {
      const cell = this.gGrpComposites.addChild(new CompositeGrid());
      // Centres the cell in its share of the row. A cell 100 wide at place 2 gets x 260 + 15 =
      // 275.
      cell.x = CELL_PITCH * place + (CELL_PITCH - cell.width) / 2;
      cell.setData(tid);
      cell.showNameLabel();
      cell.setCallBack(() => this.selectCompositeItem(tid));
      this.gCompositeItemArray.push(cell);
    });
    centre(this.gCompositeScroll, products.length * CELL_PITCH);
  }

  private dropCells(): void {
    // Splicing empties the array at once, so no disposed cell is left for checkTipsIcon to touch.
    for (const cell of this.gCompositeItemArray.splice(0)) {
      cell.removeFromParent();
      cell.dispose();
    }
  }

  /**
   * Stores the product for the compound button, moves the frame and tells the pages, which draw on
   * this event.
   */
  private selectCompositeItem(compositeId: number): void {
    this.product = compositeId;
    for (const cell of this.gCompositeItemArray) cell.selected = cell.propVo?.tid === compositeId;
    this.appDispatcher(EventName.SELECT_COMPOSITE, {
      compoundType: this.gCompoundType,
      compositeType: this.gCompositeType,
      compositeId,
    });
  }

  private compound(): void {
    // Without a product or enough material the tap does nothing and gives no message.
    if (this.product && canPay(forge().getMaterialDataArray(this.product)))
      this.appDispatcher(EventName.REQUEST_COMPOUND, this.product);
  }

  private compoundAll(): void {
    // The group is taken at the tap, so the request keeps it even if another is chosen while the
    // question is open.
    const { gCompoundType, gCompositeType } = this;
    const request = () => this.appDispatcher(EventName.REQUEST_JEWEL_ONE_KEY_COMPOUND, gCompositeType);
    // The guard is asked only if there is something to make.
    if (!forge().getCompositeBubbleState(gCompoundType, gCompositeType)) Message.say(TEXT_NO_JEWELS);
    else if (this.guard.pass())
      AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_ONE_KEY), request, null, NoAlertType.JEWEL_COMPOUND);
  }
}

/** If a group has no name of its own, it gets the name of what is made in it. */
function nameOfGroup(compoundType: number, group: number): string {
  const name = GROUP_NAMES + NAMES_A_TYPE * compoundType + group;
  // From group 10 on, the id would belong to the next type: group 10 of type 0 gives 7303110, the
  // same as group 0 of type 1. Such groups use the name of their first product's kind.
  if (group < NAMES_A_TYPE && LanguageUtil.hasLanguage(name)) return LanguageUtil.getLanguage(name);
  const [first] = forge().getConfigDataArray(compoundType, group);
  const item = PropManager.getInstance().getPropConfigData(first?.equip_id ?? 0);
  return item ? PropConst.getPropTypeName(item.type, item.subtype) : '';
}

/**
 * The widest that either list may be. 3 tabs take 423, while 6 would take 846 and are cut to 580,
 * so that they scroll.
 */
const LIST_ROOM = 580;

/** Makes the list as narrow as its content, which puts a short list in the middle. */
function centre(list: Scroller, length: number): void {
  list.width = Math.min(length, LIST_ROOM);
}

/** Scrolls so far that the cell at `place` and half of the next one are visible. */
function scrollTo(list: Scroller, place: number, count: number, pitch: number): void {
  // The part of the cell that sticks out on the right. At pitch 130 and width 580, place 3 gives
  // −60 and no scrolling. Place 5 gives 200, plus 65 for half a cell if another follows.
  const beyond = pitch * (place + 1) - list.width;
  list.stopAnimation();
  list.scrollH = beyond <= 0 ? 0 : beyond + (place < count - 1 ? pitch / 2 : 0);
}
