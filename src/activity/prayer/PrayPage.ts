/*
 * Draws one type of prayer: tickets, wish slots, stage progress, the free turn and the buttons
 * that pray. The tab index decides the type, and `show` loads what depends on the type alone.
 * `active` subscribes to the manager and the bag and then draws once. From then on, `updateView`
 * redraws everything from the manager's record, while a change in the bag refreshes just the
 * tickets. Taps either call `pray` or send an event that opens another window.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import type { PropGrid } from '#ui/item/PropGrid';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodEquipmentPrayManager } from './GodEquipmentPrayManager';
import { PrayParam, type PrayType } from './messages';
import { pray } from './praying';
import type { GodEquipmentPrayInfoVo } from './records';
import { prayTypeOf } from './tabs';
import { WishSlot } from './WishSlot';

const TEXT_STAGE = 14377;
const TEXT_FREE_IN = 14380;
const TEXT_GOLD_TIMES = 994751;
const TEXT_SURE = 994752;
const TEXT_RULES = 7731605;
/**
 * The corners of the wish slots. Their order is the order of `wishList`, since a slot's index is
 * used for both.
 */
const PLACES = [
  { x: 30, y: 64 },
  { x: 182, y: 0 },
  { x: 346, y: 0 },
  { x: 498, y: 64 },
];
const FLOAT = { height: 30, time: 1000 };

const { getLanguage } = LanguageUtil;

/** The page for one type of prayer. */
export class PrayPage extends PopTabView {
  gImgBg: Image;
  gImgTicket: Image;
  gTxtTickets: Label;
  gBtnAddTicket: SimpleButton;
  gBtnHelp: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnDes: SimpleButton;
  gGroupWish: Group;
  gTxtSure: Label;
  gGroupStage: Group;
  gStageReward: PropGrid;
  gTxtStage: Label;
  gBarStage: ProgressBar;
  gBtnStage: SimpleButton;
  gTxtFreeTime: Label;
  gTxtGoldTimes: Label;
  gBtnOne: SummonButton;
  gBtnTen: SummonButton;
  private readonly prayers = GodEquipmentPrayManager.getInstance();
  private readonly gSlots: readonly WishSlot[];

  constructor() {
    super('skins.godEquipmentPrayMainView');
    this.gSlots = PLACES.map(({ x, y }, index) => {
      const slot = this.gGroupWish.addChild(new WishSlot());
      slot.position.set(x, y);
      // The type is read when the player taps, not while the page is being built.
      this.onTap(slot, () =>
        this.appDispatcher(EventName.OPEN_GOD_EQUIP_PRAY_WISH_PANEL, { index, type: this.prayType }),
      );
      return slot;
    });
    this.onTap(this.gBtnOne, () => pray(this.prayType, 1));
    this.onTap(this.gBtnTen, () => pray(this.prayType, 10));
    // The group and the button inside the stage area do the same. The event carries the tab index,
    // which counts from 0, and not the type, which counts from 1.
    for (const part of [this.gGroupStage, this.gBtnStage])
      this.onTap(part, () => this.appDispatcher(EventName.OPEN_GOD_EQUIP_PRAY_STAGE_AWARD, this.tabIndex));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_GOD_EQUIP_SHOP_PANEL));
    this.onTap(this.gBtnAddTicket, () =>
      this.appDispatcher(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, param(PrayParam[this.prayType])),
    );
    this.onTap(this.gBtnDes, () => PopPanelManager.creatPanel('GodEquipmentPrayTips')?.setTips(this.prayType));
    this.onTap(this.gBtnHelp, () => RulesPanel.getInstance().show(getLanguage(TEXT_RULES)));
  }

  private get prayType(): PrayType {
    return prayTypeOf(this.tabIndex);
  }

  override show(): void {
    const tid = param(PrayParam[this.prayType]);
    this.gImgBg.loadByURL(UrlManager.getMainBgFromType(this.prayType));
    this.gImgTicket.loadByURL(iconUrlOf(tid));
    this.gBtnOne.showCost({ tid, count: 1 });
    this.gBtnTen.showCost({ tid, count: 10 });
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_GOD_EQUIP_PRAY_VIEW, this.updateView);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateTickets);
    // Draws at once, since the events report only later changes.
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // The tween loops and so doesn't end by itself.
    stopTweens(this.gGroupWish.pivot);
  }

  /** Removes the page instead of hiding it, which stops its animation. */
  override hide(): void {
    this.removeFromParent();
  }

  private updateView(): void {
    const info = this.prayers.infoOf(this.prayType);
    // Tickets and animation don't depend on the server's record, so they are handled before the
    // check that may return early.
    this.updateTickets();
    this.startFloating();
    if (!info) return;
    const { times, nextStage, daliyTimes, needTimes, wishList } = info;
    // Shows the first reward of the stage only. Without any stage, the condition is 0 and the
    // reward is missing.
    const { condition = 0, rewardList: [reward] = [] } = nextStage ?? {};
    this.gStageReward.setData(reward?.tid ?? 0, reward?.count);
    this.gBtnStage.marked = info.hasReward;
    // With stages at 10 and 30 and 11 prayers made, this reads 11/30. When the last stage is
    // reached too, the count can pass the condition, as in 35/30.
    this.gTxtStage.text = getLanguage(TEXT_STAGE, `${times}/${condition}`);
    // Keeps the maximum above zero when there is no stage.
    this.gBarStage.maximum = Math.max(1, condition);
    this.gBarStage.value = times;
    this.gTxtGoldTimes.text = getLanguage(
      TEXT_GOLD_TIMES,
      `${daliyTimes}/${this.prayers.prices.get(this.prayType)?.maxGoldTimes ?? 0}`,
    );
    this.gTxtSure.htmlText = getLanguage(TEXT_SURE, needTimes);
    // A wish is stored as a row id, while the slot needs a tid. An id of 0 or an entry that the
    // list lacks finds no row, and the slot is shown as empty.
    for (const [at, slot] of this.gSlots.entries())
      slot.tid = this.prayers.getVoFromTypeAndId(this.prayType, wishList[at])?.tid ?? 0;
    this.showFreeTurn(info);
  }

  private updateTickets(): void {
    this.gTxtTickets.text = MoneyUtil.formatMoney(this.prayers.ticketsOf(this.prayType));
  }

  /** The countdown to midnight is only an estimate. The button is free when the server says so. */
  private showFreeTurn(info: GodEquipmentPrayInfoVo): void {
    const { gTxtFreeTime } = this;
    this.gBtnOne.isFree = info.freeTimes > 0;
    gTxtFreeTime.text = '';
    // This method runs on each update, so the earlier countdown has to end first. Otherwise it
    // would go on writing into the label, even when a free turn has arrived.
    stopCountDown(gTxtFreeTime);
    if (info.freeTimes > 0) return;
    // Counts to the end of the day. At zero the same record is looked at again: if the server has
    // refilled it with a free turn, the button becomes free, and if not, a new countdown starts.
    countDown(
      gTxtFreeTime,
      TimeUtil.getZeroTimeToday() + TimeUtil.DAY_SECOND,
      (left) => getLanguage(TEXT_FREE_IN, TimeUtil.getTimeStrBySeconds4(left)),
      () => this.showFreeTurn(info),
    );
  }

  private startFloating(): void {
    const { pivot } = this.gGroupWish;
    stopTweens(pivot);
    // `updateView` restarts the animation each time. Without the reset, a restart halfway would
    // begin from wherever the pivot was.
    pivot.y = 0;
    // One second to 30 and one second back, so the loop has no jump.
    tween(pivot, { loop: true }).to({ y: FLOAT.height }, FLOAT.time).to({ y: 0 }, FLOAT.time);
  }
}
