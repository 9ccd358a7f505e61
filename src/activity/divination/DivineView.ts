/*
 * Draws the divination page from the records in `DivineManager` and turns taps into requests on
 * the bus. `active` subscribes to the events and then draws everything once; later each event
 * redraws just its own part. A new ticket takes two events: the ticket update stores it in
 * `gLastTicket`, and the fly event sends it to its slot, which is filled when the flight ends. The
 * phase follows the clock, so a countdown redraws the page at each change of phase.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { param } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { buyGood, goodOf, shownPrice } from '#pay/recharge/goods';
import { rechargeType } from '#pay/recharge/rechargeType';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { RollingList } from '../drawShared/RollingList';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { DivineAwardItem } from './DivineAwardItem';
import { DivineManager } from './DivineManager';
import { DivineTicketItem } from './DivineTicketItem';
import { JoinAward, M_DIVINE_LOTTERY, M_DIVINE_TAKE_JOIN_AWARD } from './messages';
import { PARAM_FARE } from './params';
import { DivinePhase, type DivineTicketVo } from './records';
import { TEXT_ENDED, TEXT_NO_TURNS } from './texts';

const TEXT_TURNS = 996405;
const TEXT_ENDS_IN = 996406;
const TEXT_OPENS_IN = 996407;
const TEXT_GIFT_LIMIT = 996408;
const TEXT_PRICE = 996409;
const TEXT_HELD = 996410;
const TEXT_NO_FARE = 996413;
const TEXT_NOT_JOINED = 996416;
const TEXT_GIFTS_GONE = 996417;
const TEXT_RULES = 996423;
const TEXT_OPENS_SOON = 996425;

/**
 * Ticket indexes count from 1 to this number, while `gTickets` counts from 0.
 */
const SLOTS = 3;
const SLOT_PITCH = 200;
/**
 * The flight time grows with the distance: 400 pixels take 100 + 0.5 * 400 = 300.
 */
const FLIGHT = { least: 100, perPixel: 0.5 };

const text = LanguageUtil.getLanguage;
/**
 * A function, so that the manager is looked up at each use and not while the module loads.
 */
const divine = () => DivineManager.getInstance();

/** The divination page. It shows the player's tickets, and the winning number once that is drawn. */
export class DivineView extends BaseHallTabView {
  gImgBg: Image;
  gTxtRemainNum: Label;
  gTxtCostItemRemain: Label;
  gImgCostItem: Image;
  /** The countdown (`gGroup1`), and the winning number that replaces it (`gGroup2`). */
  gGroup1: Group;
  gGroup2: Group;
  /**
   * The caption of the countdown: until the divining ends, or until the number is drawn.
   */
  gTxt3: Label;
  gTxtTime: Label;
  gTxtWinningNum: Label;
  gBtnGetAward: SimpleButton;
  gImgHasGot: Image;
  gBtnDivine: SimpleButton;
  /** The price and the caption of the divine button. */
  gGroupBtn: Group;
  gBtnWinners: SimpleButton;
  gBtnRule: SimpleButton;
  gGroupAward: Group;
  gGroupTickets: Group;
  gGift: PropRow;
  gBtnGift: SimpleButton;
  gTxtLimitNum: Label;
  readonly gStrip: RollingList;
  readonly gTickets: readonly DivineTicketItem[];
  /**
   * The latest ticket that had no filled slot when its update came. It only tells
   * `showTicketAnimation` where to fly; the slot itself is filled from the manager's list.
   */
  private gLastTicket?: DivineTicketVo;

  constructor() {
    super('skins.divineView');
    const { width, height } = DivineAwardItem.SIZE;
    this.gImgBg.loadByURL(UrlManager.getDivineBg());
    // The price and caption move into the button. Their position now counts from the button's
    // corner, so it is set to zero.
    this.gBtnDivine.addChildInBtn(this.gGroupBtn);
    this.gGroupBtn.position.set(0, 0);
    // The pitch equals the width of a cell, so the awards follow each other without a gap.
    this.gStrip = this.gGroupAward.addChild(
      new RollingList(DivineAwardItem, { width: this.gGroupAward.width, height, pitch: width, sideways: true }),
    );
    this.gTickets = Array.from({ length: SLOTS }, (_, at) => {
      const slot = this.gGroupTickets.addChild(new DivineTicketItem());
      slot.x = at * SLOT_PITCH;
      return slot;
    });
    this.onTap(this.gBtnDivine, this.divine);
    this.onTap(this.gBtnGetAward, this.takeJoinAward);
    this.onTap(this.gBtnGift, this.buyGift);
    this.onTap(this.gBtnWinners, () => this.appDispatcher(EventName.OPEN_DIVINE_WINNERS_PANEL));
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_RULES }));
    this.onTap(this.gImgCostItem, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: param(PARAM_FARE), count: 1 }),
    );
  }

  override active(): void {
    super.active();
    this.listen(EventName.DIVINE_INFO_UPDATE, this.updateView);
    this.listen(EventName.DIVINE_GIFT_INFO_UPDATE, this.updateGiftInfo);
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateGiftInfo);
    this.listen(EventName.DIVINE_TICKET_UPDATE, ({ data: ticket }: LumEvent<DivineTicketVo>) => {
      // If the ticket lies in a slot already, the update brings its number. A new ticket first flies to its slot.
      const slot = this.gTickets.find(({ data: held }) => held?.state && held.index === ticket.index);
      if (slot) slot.setData(ticket);
      else this.gLastTicket = ticket;
    });
    this.listen(EventName.DIVINE_TICKET_FLY, ({ data }: LumEvent<Point>) => this.showTicketAnimation(data));
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateCostItemRemain);
    // The events only report later changes, so what the manager already holds is drawn here. The
    // award strip has no event of its own and is filled only at this point.
    this.updateAward();
    this.updateView();
    this.updateCostItemRemain();
    this.updateGiftInfo();
  }

  private updateView(): void {
    this.updateDivineInfo();
    this.updateTicket();
  }

  private updateAward(): void {
    this.gStrip.roll(divine().awardList);
  }

  /** Shows the current phase, and starts a timer that redraws when the phase ends. */
  private updateDivineInfo(): void {
    const { infoVo } = divine();
    // Before the first info message there is nothing to show; `DIVINE_INFO_UPDATE` calls this
    // again.
    if (!infoVo) return;
    const { phase, remainNum, lotteryEndTime, openTime, winningNum, state } = infoVo;
    // The phase comes from the clock but the number from the server, so for a while the phase can
    // be `OPENED` with `winningNum` still 0. The countdown group then stays visible and says that
    // the number will come soon.
    const isKnown = phase === DivinePhase.OPENED && winningNum > 0;
    this.gTxtRemainNum.text = text(TEXT_TURNS, remainNum);
    // A disabled button still passes taps on, so `divine` checks the phase again and tells the
    // player why nothing happens.
    this.gBtnDivine.enabled = phase === DivinePhase.DIVINING;
    this.gGroup1.visible = !isKnown;
    this.gGroup2.visible = isKnown;
    this.gTxt3.text = text(phase === DivinePhase.DIVINING ? TEXT_ENDS_IN : TEXT_OPENS_IN);
    if (phase === DivinePhase.OPENED) {
      // A countdown left running on this label would write over the text.
      stopCountDown(this.gTxtTime);
      this.gTxtTime.text = text(TEXT_OPENS_SOON);
    } else {
      const end = phase === DivinePhase.DIVINING ? lotteryEndTime : openTime;
      // With an end at 1000 and a draw at 1600, the first timer runs out at 1000, and the redraw
      // finds `WAITING` and counts towards 1600. The redraw at 1600 finds `OPENED` and starts no
      // further timer.
      countDown(this.gTxtTime, end, undefined, () => this.updateDivineInfo());
    }
    this.gTxtWinningNum.text = `${winningNum}`;
    // `NONE` shows a disabled button, `READY` an enabled one with a mark, and `TAKEN` the picture
    // in place of the button.
    this.gImgHasGot.visible = state === JoinAward.TAKEN;
    this.gBtnGetAward.visible = state !== JoinAward.TAKEN;
    this.gBtnGetAward.enabled = state === JoinAward.READY;
    this.gBtnGetAward.marked = state === JoinAward.READY;
  }

  private updateTicket(): void {
    // Tickets are taken by their place in the sorted list, which matches their index as long as
    // the indexes run from 1 without gaps. Slots beyond the end of the list get undefined.
    for (const [at, slot] of this.gTickets.entries()) slot.setData(divine().infoVo?.divineTickets[at]);
  }

  private updateCostItemRemain(): void {
    const fare = param(PARAM_FARE);
    this.gImgCostItem.loadByURL(iconUrlOf(fare));
    this.gTxtCostItemRemain.text = text(TEXT_HELD, BagManager.getInstance().getPropCountByTid(fare));
  }

  private updateGiftInfo(): void {
    const gift = divine().giftInfoVo;
    const good = goodOf(rechargeType.DIVINE_GIFT);
    // The price comes from the recharge goods and the contents from the gift message. Either can
    // be there first, so the label doesn't wait for the gift.
    if (good) this.gBtnGift.label = text(TEXT_PRICE, shownPrice(good));
    if (!gift) return;
    this.gGift.swap(gift.awardList);
    this.gTxtLimitNum.text = text(TEXT_GIFT_LIMIT, gift.buyTime, gift.limitNum);
  }

  private divine(): void {
    const { infoVo } = divine();
    if (!infoVo) return;
    // The order decides which message appears: with neither fare nor turns left, the player hears
    // about the fare. Only when all three checks pass is a request made, which stays open until
    // `M_DIVINE_LOTTERY` arrives; a second tap in the meantime sends no second command.
    if (infoVo.phase !== DivinePhase.DIVINING) Message.say(TEXT_ENDED);
    else if (!BagManager.getInstance().getPropCountByTid(param(PARAM_FARE))) Message.say(TEXT_NO_FARE);
    else if (infoVo.remainNum <= 0) Message.say(TEXT_NO_TURNS);
    else attempt(EventName.DIVINE_LOTTERY).until(M_DIVINE_LOTTERY);
  }

  private takeJoinAward(): void {
    // Without info the state is undefined and a tap does nothing, as with `TAKEN`.
    const state = divine().infoVo?.state;
    if (state === JoinAward.NONE) Message.say(TEXT_NOT_JOINED);
    else if (state === JoinAward.READY) {
      attempt(EventName.DIVINE_TAKE_JOIN_AWARD).until(M_DIVINE_TAKE_JOIN_AWARD);
    }
  }

  private buyGift(): void {
    const gift = divine().giftInfoVo;
    if (!gift) return;
    // With a limit of 2, the third tap ends here and no order is placed.
    if (gift.buyTime >= gift.limitNum) Message.say(TEXT_GIFTS_GONE);
    else buyGood(goodOf(rechargeType.DIVINE_GIFT));
  }

  /** The slot stays empty until the ticket has flown there. */
  private showTicketAnimation(start: Point): void {
    // Index 1 gives `gTickets[0]`. Without a remembered ticket, or with an index outside 1 to 3,
    // the flight goes to the last slot.
    const slot = this.gTickets[(this.gLastTicket?.index ?? SLOTS) - 1] ?? this.gTickets[SLOTS - 1];
    // Both ends are converted to this page's coordinates, because the flying picture is placed on
    // the page.
    const from = this.toLocal(start);
    // Aims at the middle of the slot, not at its corner.
    const to = this.toLocal(slot.toGlobal({ x: slot.width / 2, y: slot.height / 2 }));
    // From 300 pixels across and 400 down the distance is 500, which gives 100 + 250 = 350.
    const time = FLIGHT.least + FLIGHT.perPixel * Math.hypot(to.x - from.x, to.y - from.y);
    // `updateTicket` runs when the motion ends and fills the slots from the manager.
    MoveMotionUtil.trailingMotion(from, to, this, this.updateTicket, this, time);
  }
}
