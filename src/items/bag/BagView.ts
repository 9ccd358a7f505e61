/*
 * Shows the player's items one kind at a time. The current tab index picks a row of BAG_PAGES, and
 * that row gives the tab's label, the kind of items to ask BagManager for, and perhaps a button.
 * Changing the page lays out the list and the foot again and refills the list from its start,
 * while a bag update just refills it. The window keeps no items itself, so each refill asks
 * BagManager anew.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameUtil } from '#core/util/GameUtil';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { LimitedTimeGiftManager } from '#pay/timedGift/LimitedTimeGiftManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { BagPropGrid } from '#ui/item/BagPropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import type { PropVo } from '../prop/PropVo';
import { BagManager } from './BagManager';
import { BagViewTab } from './BagViewTab';
import { BAG_PAGES } from './bagPages';
import { bagQuestions } from './bagQuestions';

const TEXT_EMPTY = 1000009;
const LIST_TOP = 148;
/** The height that stays free below the list, with a button there and without. */
const FOOT = { button: 201, none: 57 };

/** The bag's window. All pages share one list, so that there is never more than a screen of cells. */
export class BagView extends PopTabPanel {
  /** Follows the last row of the list, and holds the button that some pages have. */
  gFoot: Group;
  gBtnAction: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.BagView', Frame.MAIN_RISING);
    this.setImgTitle(9);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(BagPropGrid, 640, 0, 40, 4, 20, 7));
    this.gList.setOrientation('rows', 4);
    // The page is read when the tap comes, so this one handler serves all pages and setIndex
    // needn't replace it.
    this.onTap(this.gBtnAction, () => this.page.action?.run());
  }

  protected override initClasss(): void {
    this.gClass = [];
  }

  /**
   * The tabs are made in the order of BAG_PAGES, so a tab's index is also the index of its row
   * there, which `page` relies on.
   */
  protected override initTabDatas(): void {
    this.gTabDatas = BAG_PAGES.map(({ label }) => new TabData(124, LanguageUtil.getLanguage(label)));
    this.setTabBtnFormat(106, -8, 635, 73, false);
    this.setTabBtnPos(3, 47);
    this.setTabBtnsPos(0, 23);
  }

  /** Opens the window at a page (`BagViewTab`). Without one, it keeps the last page. */
  override open(tab = -1): void {
    // Zero is the first page, so only a negative number means that no page is asked for.
    if (tab >= 0) this.setIndex(tab, null, true, true);
    super.open();
  }

  override setIndex(index: number, data?: unknown, force?: boolean, jump?: boolean): void {
    // Comes first, since `page` reads gCurIndex, which has to be the new index by then.
    super.setIndex(index, data, force, jump);
    const { action } = this.page;
    this.gBtnAction.visible = action !== undefined;
    if (action) this.gBtnAction.label = LanguageUtil.getLanguage(action.label);
    // The foot starts where the list ends, so both get the same distance: 201 on the page for
    // equipment, which has an action, and 57 on the one for common items.
    const bottom = action ? FOOT.button : FOOT.none;
    this.gList.anchors = { top: LIST_TOP, bottom };
    this.gFoot.anchors = { ...this.gFoot.anchors, fromBottom: bottom };
    this.showItems(true);
  }

  override active(): void {
    super.active();
    BagManager.getInstance().isEnterBagView = true;
    this.checkTipsIcon();
    this.guide();
  }

  override deActive(): void {
    super.deActive();
    BagManager.getInstance().isEnterBagView = false;
    const { isShowHeroTips } = LimitedTimeGiftManager.getInstance();
    this.appDispatcher(isShowHeroTips ? EventName.HERO_GIFT_TIPS : EventName.LIMITED_TIME_TIPS);
  }

  override checkTipsIcon(): void {
    const { heroDebrisComposeFlag, composeFlag, soulActivityFlag } = BagManager.getInstance();
    this.markTab(BagViewTab.HERO, heroDebrisComposeFlag || composeFlag);
    this.markTab(BagViewTab.HERO_SOUL, soulActivityFlag);
  }

  override getCloseTargetPos(): Point | null {
    return bagQuestions.buttonPoint();
  }

  protected override registerGlobalEventHandler(): void {
    const bag = BagManager.getInstance();
    this.listen(bag, BagManager.UPDATE, this.onBagUpdate);
    this.listenPerFrame(bag, BagManager.UPDATE, this.checkTipsIcon);
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
  }

  /**
   * The index isn't checked here. It has to be from 0 to 6, or the callers fail when they read a
   * field of the page.
   */
  private get page() {
    return BAG_PAGES[this.gCurIndex];
  }

  private get items(): readonly PropVo[] {
    return BagManager.getInstance().getPropListByTabType(this.page.items);
  }

  private onBagUpdate(): void {
    this.showItems(false);
  }

  private showItems(fromStart: boolean): void {
    // Read once, since the getter asks BagManager each time. The list and the text for an empty
    // page then go by the same items.
    const { items } = this;
    this.gList.updateData(items, fromStart);
    BeautyTipsManager.showIfNone(this, items.length, TEXT_EMPTY);
  }

  /** The tutorial lets the player use a hero's debris, and then close the window. */
  private guide(): void {
    const here = { stage: 'USE_BAG_HERO_DEBRIS' };
    // On a stage 640 wide, x is 320 - 240 = 80.
    const first = { view: this, x: GameUtil.stageWidth / 2 - 240, y: 211 };
    tutorial.pointAt({ ...here, step: 2, ...first, tap: () => this.showFirst() });
    if (this.gBtnClose) tutorial.pointAt({ ...here, step: 4, view: this.gBtnClose, tap: () => this.close() });
  }

  /**
   * Takes the first item of whichever page is open, and does nothing if that page is empty.
   */
  private showFirst(): void {
    const [item] = this.items;
    if (item) this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, item);
  }
}
