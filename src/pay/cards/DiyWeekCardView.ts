/*
 * Shows the page of the week card: tier tabs, five slots with the current picks, the pool of
 * awards, and one button that buys or claims. The picks live in DiyWeekCardManager, while the page
 * holds just the tier in view. A tap in the pool or on a slot changes the manager, whose update
 * event leads back to updateBuyHandler and so redraws the page. A claim starts with the select
 * request; the manager asks for the draw itself when the answer isn't refused.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM } from '#core/text/words';
import { EngineEvent } from '#engine/events/EngineEvent';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { SIZE } from '#ui/item/cellSizes';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { buyGood, priceText, shownPrice } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { DiyWeekCardItem } from './DiyWeekCardItem';
import { DiyWeekCardManager, type Picks } from './DiyWeekCardManager';
import { GROUPS } from './DiyWeekCardVo';
import { PickCell } from './PickCell';

const TEXT_ABOUT = 1020317;
const TEXT_ASK = 1020318;
const TAB_TEXTS = [1020319, 1020320, 1020321];
const TEXT_INCOMPLETE = 1020322;
const TEXT_OTHER_TIER = 1020323;
const TEXT_DAYS_LEFT = 1020324;
const TABS = { gap: 4, width: 200, x: 16, y: 306 };
/**
 * Slots 0 to 2 belong to group 1, slot 3 to group 2 and slot 4 to group 3; updateGrid fills them
 * in this order.
 */
const SLOTS = { xs: [24, 140, 256, 380, 502], y: 376 };
const SIGN = 46;
const POOL = { top: 500, bottom: 812 };

const card = () => DiyWeekCardManager.getInstance();

/**
 * Null while the tier has no config yet, so callers must handle a missing good.
 */
function goodOfTier(tier: number): RechargeInfoVo | null {
  const config = card().getItemListByIndex(tier);
  return config && card().getRechargeInfo(config.innerItemId);
}

export class DiyWeekCardView extends BaseHallTabView {
  gTxtAbout: Label;
  gTxtDays: Label;
  gBtnGet: SimpleButton;
  gImgClaimed: Image;
  gList: LumScroller;
  gSlots: PickCell[];
  private gFrames: Image[];
  /** The picture in an empty slot: a plus if an award can be chosen, or a lock if that takes a higher tier. */
  private signs: Image[];
  private gTabs: TabBar;
  /**
   * Counts from 1, whereas the tab bar's index counts from 0. A running card's tier replaces it at
   * each update.
   */
  private tier = 1;
  private readonly guard = new TapGuard(500);

  constructor() {
    super('skins.diyWeekCardView', true);
  }

  protected override configUI(): void {
    this.gTxtAbout.htmlText = LanguageUtil.getLanguage(TEXT_ABOUT);
    this.gTabs = this.addChild(new TabBar(TABS.gap, 'page'));
    this.gTabs.position.set(TABS.x, TABS.y);
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(TABS.width, LanguageUtil.getLanguage(id))));
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.showAwardArr, this);
    // Frames, signs and slots are added in this order, so that an award covers its sign. An empty
    // PickCell is invisible and leaves the sign in view.
    this.gFrames = SLOTS.xs.map((x) => {
      const frame = this.addChild(new Image());
      frame.position.set(x + 1, SLOTS.y + 1);
      return frame;
    });
    this.signs = SLOTS.xs.map((x) => {
      const sign = this.addChild(new Image());
      sign.width = sign.height = SIGN;
      sign.position.set(x + (SIZE - SIGN) / 2, SLOTS.y + (SIZE - SIGN) / 2);
      return sign;
    });
    this.gSlots = SLOTS.xs.map((x) => {
      // A tap on a filled slot takes its award back, since setGridListFromIndex toggles. After the
      // claim, the left side of the || is true and the picks stay as they are.
      const slot = this.addChild(
        new PickCell((pick) => card().isDrawn || card().setGridListFromIndex(this.tier, pick)),
      );
      slot.position.set(x, SLOTS.y);
      return slot;
    });
    this.gList = this.addList(DiyWeekCardItem, POOL.top, POOL.bottom);
    // PickCells answer this event by dropping their hold timer, so that no tips open while the
    // list is moving under the finger.
    this.gList.addEventListener(EngineEvent.CHANGE, () => this.appDispatcher(EventName.UPDATE_DIY_WEEK_SELECT_AWARD));
    this.onTap(this.gBtnGet, this.onBtnGetHandler);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_DIY_WEEK_CARD_VIEW, this.updateBuyHandler);
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateBuyHandler);
    // Reset before the update, which may replace it by the running tier. The scroll comes last,
    // when the list has its rows.
    this.tier = 1;
    this.updateBuyHandler();
    this.gList.scrollToIndex(0);
  }

  private updateBuyHandler(): void {
    const { runningTier, secondsLeft, isDrawn } = card();
    // A runningTier of 0 means no card, and then the tab's tier stays.
    this.tier = runningTier || this.tier;
    this.gTabs.changeIndexOnly(this.tier - 1);
    this.gList.updateData(card().getItemListByIndex(this.tier)?.itemList ?? []);
    this.gBtnGet.label = runningTier ? LanguageUtil.getLanguage(TEXT_CLAIM) : priceText(goodOfTier(this.tier));
    this.gBtnGet.visible = !isDrawn;
    this.gImgClaimed.visible = isDrawn;
    // A day that has begun counts in full: one second more than three days gives 4.
    const days = Math.ceil(secondsLeft / TimeUtil.DAY_SECOND);
    this.gTxtDays.text = runningTier ? LanguageUtil.getLanguage(TEXT_DAYS_LEFT, days) : '';
    this.updateGrid();
  }

  private updateGrid(): void {
    const { isDrawn, selectGrid } = card();
    const picks: Picks = isDrawn ? selectGrid : (card().getGridFromIndex(this.tier) ?? []);
    // Null is kept because it marks a gap in group 1. From picks [A, null, C, X], with X of group
    // 2, this gives [A, null, C]: slot 1 is empty and C stays in slot 2. Without the nulls, C
    // would move up.
    const first = picks.filter((pick) => !pick || pick.type === 1);
    const shown = [first[0], first[1], first[2], ...[2, 3].map((group) => picks.find((pick) => pick?.type === group))];
    shown.forEach((pick, i) => {
      this.gSlots[i].show(pick ?? null);
      // Tier 1 opens slots 0 to 2, tier 2 adds slot 3, and tier 3 opens all five.
      const isOpen = i < this.tier + 2;
      this.gFrames[i].source = `skin_icon_json.skin_icon_${isOpen ? 992 : 991}_png`;
      this.signs[i].source = `skin_icon_json.skin_icon_${isOpen ? 6 : 'lock2'}_png`;
    });
  }

  private showAwardArr(): void {
    const { runningTier } = card();
    this.tier = this.gTabs.index + 1;
    // Another tier can't be viewed while a card runs. The message appears, and updateBuyHandler
    // then sets the tier and the tab back to the running one.
    if (runningTier && runningTier !== this.tier) {
      const good = goodOfTier(runningTier);
      Message.say(TEXT_OTHER_TIER, good ? shownPrice(good) : 0);
    } else this.gList.scrollToIndex(0);
    this.updateBuyHandler();
  }

  private onBtnGetHandler(): void {
    if (!this.guard.pass()) return;
    const { runningTier } = card();
    if (!runningTier) {
      const good = goodOfTier(this.tier);
      if (good) AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK, shownPrice(good)), () => buyGood(good));
    } else if (GROUPS.every((group) => card().isFinishByIndexAndType(runningTier, group)))
      this.appDispatcher(EventName.REQUEST_DIY_WEEK_CARD_SELECT);
    else Message.say(TEXT_INCOMPLETE);
  }
}
