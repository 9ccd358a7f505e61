/*
 * Shows one of the two wheels with its prizes, tickets, score and refresh price, and sends the
 * player's turns and refreshes as events. `gType` holds the wheel on show, and the texts, pictures
 * and requests follow it. Prizes, tickets and prices aren't kept here but read from
 * `LotteryDrawManager` whenever it or the bag reports a change. A tap on a draw or refresh button
 * first passes a shared pause, then the checks for level, tickets or gold, and perhaps a question,
 * before a request goes out. The answer comes back through the manager to `onResult`, which starts
 * the wheel.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { PropShopType } from '#core/const/PropShopType';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_SHORT_OF, TEXT_STILL_DRAWING } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { BagManager } from '#items/bag/BagManager';
import { sampleOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { CheckBox } from '#ui/widget/CheckBox';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { Wheel } from '../wheel/Wheel';
import { LotteryDrawConst, LotteryTabType, LotteryWheel } from './LotteryDrawConst';
import { LotteryDrawManager } from './LotteryDrawManager';
import type { LotteryTypeButton } from './LotteryTypeButton';
import { M_ACT_TREASURE_DO } from './messages';
import { TEXT_LOCKED, TEXT_NO_REFRESH } from './texts';

const TITLE = 7730300;
/**
 * `ONE` and `TEN` are the `op_type` of the request, not numbers of turns: ten turns are sent as 2.
 */
const ONE = 1;
const TEN = 2;
/** How many milliseconds have to pass after the last tap on any of the three buttons. */
const DRAW_PAUSE = 1000;
/**
 * Counted from the same last tap as the longer pause. A refresh 500 ms after a draw passes, but a
 * draw 500 ms after a refresh doesn't.
 */
const REFRESH_PAUSE = 300;

const TEXT_SKIP = 994233;
const TEXT_HELD = 994234;
const TEXT_BUY_TICKETS = 994264;
const TEXT_NO_GOLD = 30108;
const TEXT_BUY_REFRESH = 994279;
const TEXT_EACH_REFRESH = 994304;
const TEXT_NEXT_PRIZES = 7730302;
const TEXT_RULES = 7730305;

/**
 * Taken off its class, so `getLanguage` is called without `LanguageUtil` as its `this`.
 */
const text = LanguageUtil.getLanguage;
const lottery = () => LotteryDrawManager.getInstance();
/**
 * `frame('icon', 2)` gives `lotteryDraw_json.icon_2_png`.
 */
const frame = (name: string, type: number) => `lotteryDraw_json.${name}_${type}_png`;

/** The treasure house with its two wheels. */
export class LotteryDrawPanel extends PopPanel {
  gBgImg: Image;
  gWheel: Wheel;
  gBtn1: LotteryTypeButton;
  gBtn2: LotteryTypeButton;
  gScoreIcon: Image;
  gTxtScore: Label;
  gDesBtn: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnLog: SimpleButton;
  gBtnPreview: SimpleButton;
  gBtnFresh: SimpleButton;
  gGoldPrice: Group;
  gGoldLab: Label;
  gFreeLab: Label;
  gTxtTime: Label;
  gTicket: Group;
  gItemName: Label;
  gTxtTickets: Label;
  gSmallIcon: Image;
  gSmallIcon1: Image;
  gSmallIcon10: Image;
  gBtnOne: SimpleButton;
  gBtnTen: SimpleButton;
  gFlag1: Label;
  gFlag2: Label;
  gCheckBox: CheckBox;
  /**
   * A wheel's number, 1 or 2, and not a tab's, which is 0 or 1. `setType` translates between them.
   */
  private gType: number;
  private gLastTap: number;

  constructor() {
    super('skins.lotteryDrawPanel', Frame.MAIN);
    this.gType = LotteryWheel.HOUSE;
    // Lets the first tap through whatever the clock says, as the time since then is infinite.
    this.gLastTap = Number.NEGATIVE_INFINITY;
    this.setImgTitle(TITLE);
    this.gBtn1.type = LotteryWheel.HOUSE;
    this.gBtn2.type = LotteryWheel.HEAVEN;
    this.gBtn1.caption = text(7730303);
    this.gBtn2.caption = text(7730304);
    this.gCheckBox.label = text(TEXT_SKIP);
    this.gWheel.scoreIcon = this.gScoreIcon;
    this.gWheel.onScore = () => this.setScore();
    // The first wheel needs no level, so its tab skips the check that `onTap2Handler` makes for
    // the second.
    this.onTap(this.gBtn1, () => this.showWheel(LotteryWheel.HOUSE));
    this.onTap(this.gBtn2, this.onTap2Handler);
    this.onTap(this.gBtnOne, this.onTapOne);
    this.onTap(this.gBtnTen, this.onTapTen);
    this.onTap(this.gBtnFresh, this.onTapFresh);
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.DRAGON_SCORE));
    this.onTap(this.gBtnPreview, () => this.appDispatcher(EventName.OPEN_LOTTERY_PRIVIEW_PANEL, this.gType));
    this.onTap(this.gDesBtn, () =>
      this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: 0, content: text(TEXT_RULES) }),
    );
    this.onTap(this.gBtnLog, () => {
      // The log window opens without waiting for this answer, which the manager announces later
      // with `UPDATE_LOG`.
      this.appDispatcher(EventName.REQ_LOTTERYDRAW_LOG, { type: this.gType });
      this.appDispatcher(EventName.OPEN_LOTTERY_LOG_PANEL, this.gType);
    });
    for (const icon of [this.gTicket, this.gSmallIcon1, this.gSmallIcon10]) this.onTap(icon, this.showTicket);
  }

  /** Shows the wheel that belongs to the tab. */
  setType(tab: number): void {
    // Takes the same way as a tap on the tab: if the second wheel is locked, the first stays and
    // the message names the levels.
    if (tab === LotteryTabType.GOLD) this.onTap2Handler();
    else this.showWheel(LotteryWheel.HOUSE);
  }

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.onBagUpdate);
    // This listener also tells the manager that a window is there to show the result. Without it
    // the manager shows the prizes itself, at once.
    this.listen(lottery(), LotteryDrawManager.UPDATE_LOTTERYDRAW_RESULT, this.onResult);
    this.listen(lottery(), LotteryDrawManager.UPDATE_PANEL_INFO, this.onUpdatePanelInfo);
    this.listen(lottery(), LotteryDrawManager.UPDATE_REFRESH, this.onUpdatePanelInfo);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_DRAGON_SCORE, this.onUpdateScoreHandler);
    // Set directly, because `showWheel` returns early if the first wheel is already chosen, and
    // the window would then open without fresh contents.
    this.gType = LotteryWheel.HOUSE;
    this.updateType();
    this.setScore();
  }

  private get ticket(): number {
    return LotteryDrawConst.getTidByType(this.gType);
  }

  private showWheel(type: number): void {
    // Checked before the turning wheel, so a tap on the tab already on show stays silent even
    // during a turn.
    if (this.gType === type) return;
    if (this.gWheel.isPlaying) {
      Message.say(TEXT_STILL_DRAWING);
      return;
    }
    this.gType = type;
    this.updateType();
  }

  private onTap2Handler(): void {
    if (lottery().checkTypeTwoIsOpen()) this.showWheel(LotteryWheel.HEAVEN);
    else Message.say(TEXT_LOCKED, ...lottery().levelsForSecondWheel());
  }

  /**
   * Redraws what depends on `gType`, which must be set before the call.
   */
  private updateType(): void {
    const { gType } = this;
    this.gBtn1.select = gType === LotteryWheel.HOUSE;
    this.gBtn2.select = gType === LotteryWheel.HEAVEN;
    this.gFlag1.visible = gType === LotteryWheel.HOUSE;
    this.gFlag2.visible = gType === LotteryWheel.HEAVEN;
    this.gItemName.text = `${text(TEXT_HELD)}：`;
    for (const icon of [this.gSmallIcon, this.gSmallIcon1, this.gSmallIcon10]) icon.source = frame('icon', gType);
    this.gBtnShop.source = frame('btn_shop', gType);
    this.gBtnLog.source = frame('btn_log', gType);
    this.gBtnPreview.source = frame('btn_preview', gType);
    this.gBgImg.loadByURL(UrlManager.getLotteryDrawBgURL(gType));
    this.gWheel.dress({
      disc: UrlManager.getLotteryDrawCircleURL(`lotteryDrawcicle${gType}_1`),
      rim: UrlManager.getLotteryDrawCircleURL(`lotteryDrawcicle${gType}_2`),
      pointer: frame('point', gType),
      hub: frame('circle', gType),
    });
    this.onUpdatePanelInfo();
    this.onBagUpdate();
  }

  private onUpdatePanelInfo(): void {
    // An update may arrive in the middle of a turn, and the turn has to go on through this call.
    this.gWheel.show(lottery().getRewardDataByType(this.gType));
    this.updateInfo();
    countDown(this.gTxtTime, lottery().refreshTime, (seconds) =>
      text(TEXT_NEXT_PRIZES, TimeUtil.getTimeStrBySeconds(seconds)),
    );
  }

  private updateInfo(): void {
    const price = lottery().getRefreshGoldByType(this.gType);
    // Not taken from a price of 0, which also comes back when the table has no prices. With one
    // free refresh, a count of 0 is free; at a count of 1 the first price in the table applies.
    const isFree = lottery().getFreshTimeByType(this.gType) < lottery().getFreeTimeByType(this.gType);
    this.gGoldPrice.visible = price > 0;
    this.gBtnFresh.isFree = this.gFreeLab.visible = isFree;
    this.gGoldLab.text = `${price}${text(TEXT_EACH_REFRESH)}`;
    this.gBtnFresh.source = frame(isFree ? 'btn_freshs' : 'btn_fresh', this.gType);
  }

  private onBagUpdate(): void {
    this.gTxtTickets.text = `${lottery().getCountByType(this.gType)}`;
  }

  /** While the wheel turns, the old score stays. The new one is shown when the wheel stops. */
  private onUpdateScoreHandler(): void {
    if (!this.gWheel.isPlaying) this.setScore();
  }

  private setScore(): void {
    this.gTxtScore.text = `${RoleManager.selfPlayerVo.dragonScore}`;
  }

  private showTicket(): void {
    this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, {
      tid: this.ticket,
      count: lottery().getCountByType(this.gType),
    });
  }

  /**
   * Says whether a tap counts, and if so starts the pause anew, so call it once per tap. A refused
   * tap doesn't prolong the wait: with a pause of 1000, of taps at 0, 600 and 1100 ms the first
   * and the last pass.
   */
  private passes(pause: number): boolean {
    const { now } = Clock.getInstance();
    if (now - this.gLastTap < pause) return false;
    this.gLastTap = now;
    return true;
  }

  private onTapOne(): void {
    if (this.passes(DRAW_PAUSE)) this.draw(ONE, LotteryDrawConst.NUM_1);
  }

  private onTapTen(): void {
    // The pause comes before the level check, so a tap that only brings the level message uses it
    // up too.
    if (!this.passes(DRAW_PAUSE)) return;
    if (lottery().canTurnTenTimes()) this.draw(TEN, LotteryDrawConst.NUM_10);
    else Message.say(TEXT_LOCKED, ...lottery().levelsForTenTurns());
  }

  /**
   * Sends a turn, or first deals with missing tickets. With 4 tickets of 10 needed, 6 are missing
   * and cost six times the wheel's ticket price. `type` is fixed here, so a question answered
   * later still pays for the wheel it was asked about.
   */
  private draw(kind: number, needed: number): void {
    const type = this.gType;
    const missing = () => Math.max(0, needed - lottery().getCountByType(type));
    const price = () => missing() * lottery().getPriceByType(type);
    if (this.gWheel.isPlaying) Message.say(TEXT_STILL_DRAWING);
    else if (!missing()) this.send(type, kind);
    else if (type === LotteryWheel.HEAVEN) {
      // Gold can't replace tickets of the second wheel, so nothing is sent here.
      this.appDispatcher(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: this.ticket, needCount: needed });
      Message.say(TEXT_SHORT_OF, sampleOf(this.ticket).name);
    } else {
      const question = text(TEXT_BUY_TICKETS, price(), missing(), sampleOf(this.ticket).colorName);
      // The player may have received tickets while the question was open, so the price is worked out again.
      const pay = () => MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, price()) && this.send(type, kind);
      AlertII.ask(question, pay, this, NoAlertType.LOTTERYDRAW_BUY, price());
    }
  }

  private send(type: number, kind: number): void {
    attempt(EventName.SEND_LOTTERYDRAW_REQ, { type, op_type: kind }).until(M_ACT_TREASURE_DO);
  }

  private onTapFresh(): void {
    if (!this.passes(REFRESH_PAUSE)) return;
    const type = this.gType;
    const { maxRefreshTime } = lottery();
    // Free and paid refreshes together, less those already used: with 1 free and 5 paid, 4 are
    // left after two. The paid ones are counted from the first wheel's price list.
    const left = lottery().getFreeTimeByType(type) + maxRefreshTime - lottery().getFreshTimeByType(type);
    const price = lottery().getRefreshGoldByType(type);
    // Waits for the manager's event and not for the message, so the new prizes are already stored
    // when it ends.
    const refresh = () =>
      attempt(EventName.REFRESH_LOTTERYDRAW, { type }).until(lottery(), LotteryDrawManager.UPDATE_REFRESH);
    // Must come before the price checks, because the price stays at the last entry of the list
    // once all have been used.
    if (left <= 0) Message.say(TEXT_NO_REFRESH);
    else if (!price) refresh();
    else if (price > MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN)) Message.say(TEXT_NO_GOLD);
    else {
      const question = text(TEXT_BUY_REFRESH, HtmlUtil.color(price, ColorUtil.GREEN_STR), left);
      AlertII.ask(question, refresh, this, NoAlertType.LOTTERYDRAW_FRESHY, price);
    }
  }

  /**
   * The manager has already stored the slots as they are after the turn, so `play()` is called
   * before the wheel is given them. The check box counts as it stands now, not as it stood when
   * the button was tapped.
   */
  private onResult(): void {
    this.gWheel.play(lottery().getRewardResultData(), this.gCheckBox.selected);
    this.gWheel.show(lottery().getRewardDataByType(this.gType));
  }
}
