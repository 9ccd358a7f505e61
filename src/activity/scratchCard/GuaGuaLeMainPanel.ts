/*
 * Shows the board of cards with its prices, the tickets for new cards and the big award, and turns
 * taps into requests. A tap changes no card by itself: the request goes to the server, the manager
 * stores the answer and sends `UPDATE_GUA_GUA_LE_VIEW`, and `updateView` draws the page from the
 * manager again. Scratching passes through a question and a check of the gold. New cards have to
 * wait until a big award that is ready has been claimed.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf, sampleOf } from '#items/prop/propOf';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { ClaimState } from '../shared/ClaimState';
import { showRewardState } from '../shared/showRewardState';
import { GuaGuaLeCardItemView } from './GuaGuaLeCardItemView';
import { type GuaGuaLeCardVo, GuaGuaLeManager } from './GuaGuaLeManager';
import { ALL_CARDS, M_AA_SCRATCHCARD_BIG_DRAW, M_AA_SCRATCHCARD_DO, M_AA_SCRATCHCARD_NEXT } from './messages';
import { TEXT_TAKE_FIRST } from './texts';

const TEXT_PRICE = 996261;
const TEXT_CHANGED = 996262;
const TEXT_NONE_LEFT = 996264;
const TEXT_NO_TICKET = 996265;
const TEXT_CHANGE_EARLY = 996266;
const TEXT_NEW_CARDS = 996267;
const TEXT_ASK_ONE = 996268;
const TEXT_ASK_ALL = 996269;
const TEXT_RECORD = 996273;
const TEXT_NO_GOLD = 58042;
const TEXT_ODDS = 7730412;

const GRID = { width: 560, height: 450, gapX: 10, gapY: 8 };
const PER_LINE = 3;
/** The swinging of the big award while it can be claimed: angles, each with its milliseconds. */
const WOBBLE = [
  [25, 100],
  [-35, 150],
  [25, 120],
  [0, 100],
] as const;
/**
 * Milliseconds at rest after the swing. The four steps take 100 + 150 + 120 + 100 = 470 ms, so a
 * round lasts 970 ms.
 */
const WOBBLE_PAUSE = 500;

/**
 * The function is called without its class, so `getLanguage` must not rely on `this`.
 */
const text = LanguageUtil.getLanguage;
const cards = () => GuaGuaLeManager.getInstance();

/** The page with the scratch cards. */
export class GuaGuaLeMainPanel extends OperateActivityBaseView {
  gBigAward: PropGrid;
  gDescTxt: Label;
  gTxtUseCardTime: Label;
  gTxtUseTime: Label;
  gAddAwardTxt: Label;
  gImgCostItem: Image;
  gTxtCostCount: Label;
  gBtnOneKey: SummonButton;
  gBtnRefresh: SummonButton;
  gBtnShop: SimpleButton;
  gBtnOdds: SimpleButton;
  gBoard: Group;
  gCards: LumScroller;
  /** Undefined before the award is first shown. */
  private gBigState?: ClaimState;

  constructor() {
    super('skins.guaGuaLeMainViewSkin');
  }

  protected override configUI(): void {
    const { width, height, gapX, gapY } = GRID;
    this.gCards = this.gBoard.addChild(new LumScroller(GuaGuaLeCardItemView, width, height, gapX, gapY));
    this.gCards.setOrientation('rows', PER_LINE);
    // The event carries the index in the list, from 0, and not the card's position.
    this.gCards.addEventListener(LumScroller.ITEM_SELECTED, ({ data }) => this.scratch(data as number));
    this.gAddAwardTxt.text = `${text(TEXT_RECORD)}>>`;
    this.onTap(this.gAddAwardTxt, () => this.appDispatcher(EventName.OPEN_AWARD_RECORD_TIP_PANEL));
    this.onTap(this.gImgCostItem, this.showTicket);
    this.onTap(this.gBtnOneKey, this.scratchAll);
    this.onTap(this.gBtnRefresh, this.change);
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_GUA_GUA_LE_SHOP_PANEL, this.gPageVo));
    this.onTap(this.gBtnOdds, () =>
      this.appDispatcher(EventName.OPEN_PROPGRID_PRE_PANEL, { title: text(TEXT_ODDS), list: cards().odds }),
    );
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_GUA_GUA_LE_VIEW, this.updateView);
    // Tickets can come or go without news about the cards, so a change of the bag redraws just
    // their number.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showHeld);
    this.listen(EventName.GUA_GUA_LE_RESET_RETURN, () => Message.say(TEXT_NEW_CARDS));
  }

  override deActive(): void {
    super.deActive();
    // Without this the endless swing would go on after the page is closed. It also forgets the
    // state, so the next opening starts the swing again.
    this.rest();
  }

  protected override updateView(): void {
    const { costGold, resetTid } = cards();
    const info = cards().getMyInfoVo();
    // Stands in the redraw so that free cards announced while the page is open count as seen too.
    // It returns at once if there is nothing to clear, and it sends the event for the red dot, not
    // the one that leads back here.
    cards().see();
    this.gCards.updateData(cards().getItemList());
    this.gDescTxt.text = text(TEXT_PRICE, costGold);
    this.gImgCostItem.loadByURL(iconUrlOf(resetTid));
    this.gBtnRefresh.showCost({ tid: resetTid, count: 1 });
    this.showHeld();
    // The prices come in a message of their own and may arrive before the player's state. What
    // stands above can be drawn without that state, the rest can't.
    if (!info) return;
    const { leftTime, freeNum, totalResetNum } = info;
    // The price of all cards that are left: at 50 gold, 9 cards cost 450, and 8 cost 400.
    this.gBtnOneKey.showCost({ tid: MoneyId.GOLD_COIN, count: costGold * leftTime });
    this.gBtnOneKey.enabled = leftTime > 0;
    this.gBtnRefresh.isFree = freeNum > 0;
    this.gTxtUseCardTime.htmlText = text(TEXT_CHANGED, HtmlUtil.color(totalResetNum, ColorUtil.GREEN_STR));
    this.gTxtUseTime.text = `${leftTime}`;
    this.updateBigAward();
  }

  private showHeld(): void {
    this.gTxtCostCount.text = `${this.tickets}`;
  }

  private get tickets(): number {
    return BagManager.getInstance().getPropCountByTid(cards().resetTid);
  }

  private updateBigAward(): void {
    // Without a big award the cell gets item 0 and no count.
    const { tid = 0, count } = cards().getCurrentBigAward() ?? {};
    const { bigAwardState: state } = cards();
    const cell = this.gBigAward;
    cell.setData(tid, count);
    showRewardState(cell, state, () => attempt(EventName.REQUEST_GET_BIG_AWARD).until(M_AA_SCRATCHCARD_BIG_DRAW));
    // `setData` removes the cell's red dot, so it is added again.
    if (state === ClaimState.READY) cell.addBubble();
    // The page is redrawn often, and restarting the swing each time would make it jerk. So it is
    // touched only when the state changes.
    if (state === this.gBigState) return;
    this.rest();
    // Must come after `rest`, which clears the field.
    this.gBigState = state;
    if (state !== ClaimState.READY) return;
    const wobble = tween(cell, { loop: true });
    for (const [angle, time] of WOBBLE) wobble.to({ angle }, time);
    wobble.wait(WOBBLE_PAUSE);
  }

  /**
   * Stopping a tween leaves the cell at the angle it has reached, so it is set upright by hand.
   * Clearing the state makes the next `updateBigAward` decide afresh about the swing.
   */
  private rest(): void {
    stopTweens(this.gBigAward);
    this.gBigAward.angle = 0;
    this.gBigState = undefined;
  }

  private showTicket(): void {
    this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, sampleOf(cards().resetTid, { count: this.tickets }));
  }

  private scratch(index: number): void {
    // Position and index differ by one: index 4 is the card at position 5. A tap on an open card
    // does nothing.
    const { pos, isOpen } = this.gCards.dataProvider[index] as GuaGuaLeCardVo;
    if (!isOpen) this.payGold(1, TEXT_ASK_ONE, pos);
  }

  private scratchAll(): void {
    // Before the server has sent the state, this counts as no cards left.
    const { leftTime = 0 } = cards().getMyInfoVo() ?? {};
    if (leftTime > 0) this.payGold(leftTime, TEXT_ASK_ALL, ALL_CARDS);
    else Message.say(TEXT_NONE_LEFT);
  }

  /**
   * Asks first and pays on consent. `count` sets the price and the wording, while `pos` is what
   * the server gets: one card is count 1 with its position, nine remaining cards are count 9 with
   * `ALL_CARDS`.
   */
  private payGold(count: number, questionId: number, pos: number): void {
    const price = cards().costGold * count;
    const green = (value: number) => HtmlUtil.color(value, ColorUtil.GREEN_STR);
    const pay = () => {
      // Checked on consent and not when the question appears, so the gold held at that moment
      // decides. With 449 gold and a price of 450 the message appears and no request goes out.
      if (MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN_CONFIG) < price) Message.say(TEXT_NO_GOLD);
      else attempt(EventName.REQUEST_GUA_GUA_LE_DRAW, pos).until(M_AA_SCRATCHCARD_DO);
    };
    AlertII.ask(text(questionId, green(price), green(count)), pay, null, NoAlertType.GUA_GUA_LE, price);
  }

  /**
   * The order of the checks matters: first a big award that waits to be claimed, then the means to
   * pay, and last the question about cards not yet scratched. A free change needs no ticket.
   */
  private change(): void {
    const info = cards().getMyInfoVo();
    if (!info) return;
    if (cards().isCanGet()) Message.say(TEXT_TAKE_FIRST);
    else if (!info.freeNum && !this.tickets) Message.say(TEXT_NO_TICKET);
    else if (info.leftTime > 0) AlertII.ask(text(TEXT_CHANGE_EARLY), this.requestChange, this);
    else this.requestChange();
  }

  /**
   * Serves both the direct way and the consent in `change`, which hands over `this` along with it.
   */
  private requestChange(): void {
    attempt(EventName.RESET_GUA_GUA_LE_DATA).until(M_AA_SCRATCHCARD_NEXT);
  }
}
