/*
 * Shows the card table: the hand and its level, the costs, the buttons and the stage bar. Taps on
 * start, add and finish send bus events; the cards that come back go into CardGameManager, and
 * UPDATE_CARD_GAME_MAIN_VIEW then redraws the page from the manager's state. The page itself
 * remembers how many cards it has dealt, so that a redraw animates just the new ones, and when it
 * was tapped, so that hasty taps are dropped. `active` must set the dealt count before its first
 * redraw.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { BaseMsg, MessageClass } from '#core/wire/BaseMsg';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { goToTimedStore } from '../drawShared/goToTimedStore';
import type { StageBar } from '../shared/race/StageBar';
import { CardGameManager } from './CardGameManager';
import { M_AA_CARDGAME_ADD, M_AA_CARDGAME_FINISH, M_AA_CARDGAME_PROTO_RET, M_AA_CARDGAME_START } from './messages';
import { cardFaceOf, levelPicture } from './records';
import { TEXT_FULL } from './texts';

const TEXT_START = 996464;
const TEXT_FREE_START = 996465;
const TEXT_CAN_ADD = 996463;
const TEXT_HELD = 996480;
const TEXT_DEALT = 7730600;

const MOST_CARDS = 10;
/**
 * The tip shows at exactly this count, so it goes away with the sixth card.
 */
const FIRST_HAND = 5;
/**
 * Also the mark of a card that is not turned over yet: `showHand` compares `source` with it before
 * it shows the level.
 */
const BACK = 'cardGame_json.oneCardBg_png';
/**
 * How many milliseconds have to pass since the last tap: for the start button, and for the buttons of a hand. Those
 * wait longer, since they appear under the finger that has just tapped the start button. After a tap for another card,
 * the hand can be ended at once.
 */
const PAUSE = { start: 300, hand: 1000 };
/**
 * In milliseconds. In a first hand of five, the last card waits 4 * 90 = 360, lands at 660, has
 * its face put in at 790 and lies open at 920.
 */
const DEAL = { stagger: 90, fly: 300, turn: 130 };

const text = LanguageUtil.getLanguage;
const game = () => CardGameManager.getInstance();

/** The page with the current hand of cards. */
export class CardGameMainView extends PopTabView {
  gImgBg: Image;
  /** The pack from which cards are dealt. */
  gImgOneCard: Image;
  gHand: Group;
  gImgLevel: Image;
  gGroupTip: Group;
  gImgCostItem3: Image;
  gImgCostItem1: Image;
  gLableftStart: Label;
  gImgCostItem2: Image;
  gLableftAdd: Label;
  gLabLeftAddNum: Label;
  gGroupStart: Group;
  gBtnStart: SummonButton;
  gGroupBtn: Group;
  gBtnAdd: SummonButton;
  gBtnFinish: SimpleButton;
  gBtnShowAward: SimpleButton;
  gTxtShowAward: Label;
  gBtnShop: SimpleButton;
  gTxtShop: Label;
  gLabAccNum: Label;
  gStages: StageBar;
  private gCards: { readonly card: Image; readonly x: number; readonly y: number; readonly scale: number }[];
  /** How many cards have been dealt to the table, those in flight included. */
  private gDealt: number;
  private gLastTap: number;
  /**
   * The time of the last start tap that led to a request. The finish button measures its pause
   * from here, not from `gLastTap`.
   */
  private gLastStart: number;

  constructor() {
    super('skins.cardGameMainSkin');
  }

  protected override configUI(): void {
    this.gDealt = 0;
    // Minus infinity lets the first tap through, whatever the clock says.
    this.gLastTap = Number.NEGATIVE_INFINITY;
    this.gLastStart = Number.NEGATIVE_INFINITY;
    // Takes down each card's place and scale from the skin. This has to happen before the first
    // deal, since the tweens change both.
    this.gCards = (this.gHand.children as Image[]).map((card) => ({ card, x: card.x, y: card.y, scale: card.scaleX }));
    this.gImgBg.loadByURL(UrlManager.getMainCardGameBg());
    this.gStages.onStage = ({ id }) => this.appDispatcher(EventName.OPEN_CARD_GAME_STAGE_AWARD_PANEL, id);
    this.gBtnFinish.labelSize = 27;
    this.onTap(this.gBtnStart, this.touchBtnStartHandler);
    this.onTap(this.gBtnAdd, this.touchBtnAddHandler);
    this.onTap(this.gBtnFinish, this.touchBtnFinishHandler);
    const showLevels = () => this.appDispatcher(EventName.OPEN_CARD_GAME_LEVEL_AWARD_SHOW_PANEL);
    for (const part of [this.gBtnShowAward, this.gTxtShowAward]) this.onTap(part, showLevels);
    for (const part of [this.gBtnShop, this.gTxtShop]) this.onTap(part, goToTimedStore);
    // The tid is read at the time of the tap, so a configuration that comes after the page was
    // built still counts.
    this.onTap(this.gImgCostItem1, () => this.showTips(game().startCostTid));
    this.onTap(this.gImgCostItem2, () => this.showTips(game().addCostTid));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_CARD_GAME_MAIN_VIEW, this.updateView);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateCostItemCount);
    // Cards that are on the table already count as dealt, so they are not flown in from the pack
    // when the page opens.
    this.gDealt = game().cardList.length;
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // A card stopped in mid-flight would stay where it is, since `showHand` leaves visible cards
    // alone. Once hidden, it is put back in its place with its face up when the page is next
    // shown.
    for (const { card } of this.gCards) {
      stopTweens(card);
      card.visible = false;
    }
    stopTweens(this.gImgLevel);
  }

  private updateView(): void {
    const { cardList, freeNum, accStartNum, cardGameStageCfgVoList } = game();
    const { startCostTid, startCostNum, addCostTid, addCostNum } = game();
    const count = cardList.length;
    // Releases the start button after an answer that brought cards; after a failure, the callback
    // in `touchBtnStartHandler` does it.
    game().isRunning = false;
    this.gGroupStart.visible = !count;
    for (const part of [this.gGroupBtn, this.gLabLeftAddNum]) part.visible = count > 0;
    this.gGroupTip.visible = count === FIRST_HAND;
    this.gBtnStart.showCost({ tid: startCostTid, count: startCostNum });
    this.gBtnStart.isFree = freeNum > 0;
    this.gBtnStart.descId = freeNum > 0 ? TEXT_FREE_START : TEXT_START;
    this.gBtnAdd.showCost({ tid: addCostTid, count: addCostNum });
    // The disabled button still takes a tap, and `touchBtnAddHandler` then says that the hand is
    // full.
    this.gBtnAdd.enabled = count < MOST_CARDS;
    this.gLabLeftAddNum.htmlText = text(TEXT_CAN_ADD, MOST_CARDS - count);
    this.gLabAccNum.htmlText = text(TEXT_DEALT, accStartNum);
    this.gStages.show(
      cardGameStageCfgVoList.map(({ id, needNum, awardList, status }) => {
        return { id, need: needNum, awards: awardList, state: status };
      }),
      accStartNum,
    );
    this.updateCostItemCount();
    this.showHand();
  }

  private updateCostItemCount(): void {
    const { startCostTid, addCostTid } = game();
    const held = (tid: number) => text(TEXT_HELD, BagManager.getInstance().getPropCountByTid(tid));
    this.gImgCostItem1.loadByURL(iconUrlOf(startCostTid));
    for (const icon of [this.gImgCostItem2, this.gImgCostItem3]) icon.loadByURL(iconUrlOf(addCostTid));
    this.gLableftStart.text = held(startCostTid);
    this.gLableftAdd.text = held(addCostTid);
  }

  /** New cards fly in from the pack. The others are left alone, since they may still be in flight. */
  private showHand(): void {
    const { cardList } = game();
    // With 5 cards dealt before and 6 in the list now, places 0 to 4 stay as they are, place 5 is
    // dealt with no delay, and later places are hidden. An empty list sets the count back to 0, so
    // the whole next hand is new.
    const before = this.gDealt;
    this.gDealt = cardList.length;
    this.gCards.forEach(({ card, ...home }, at) => {
      const isNew = at >= before;
      if (at < cardList.length && !isNew && card.visible) return;
      stopTweens(card);
      card.visible = at < cardList.length;
      if (!card.visible) return;
      // A tween that was cut off can leave the card between two places, or with a `scaleX` of 0,
      // so place and scale are both restored.
      Object.assign(card, { x: home.x, y: home.y, scaleX: home.scale });
      if (isNew) this.deal(at, at - before);
      else card.source = cardFaceOf(cardList[at]);
    });
    // The level is only shown once no card lies face down any more.
    if (this.gCards.some(({ card }) => card.visible && card.source === BACK)) this.gImgLevel.visible = false;
    else this.showLevel();
  }

  /**
   * Flies a card from the pack to its place and turns it over: it narrows to nothing with its back
   * showing, gets its face, and widens again. `turn` is its rank among the new cards and staggers
   * their starts. When it is done, the card at the last dealt place, and no other, brings up the
   * level.
   */
  private deal(at: number, turn: number): void {
    const { card, x, y, scale } = this.gCards[at];
    const { cardList } = game();
    const pack = this.gImgOneCard;
    card.source = BACK;
    card.position.set(pack.x, pack.y);
    tween(card)
      .wait(turn * DEAL.stagger)
      .to({ x, y }, DEAL.fly, ease.quad.out)
      .to({ scaleX: 0 }, DEAL.turn)
      .call(() => {
        // The list was taken when the deal began, so the index still fits even if the manager has
        // replaced its list since.
        card.source = cardFaceOf(cardList[at]);
      })
      .to({ scaleX: scale }, DEAL.turn)
      .call(() => at === this.gDealt - 1 && this.showLevel(true));
  }

  /** Shows the hand's level, once its last card is turned over. */
  private showLevel(isNews = false): void {
    const { cardList, cardLevel } = game();
    // A pop that is still running would overwrite the scale set below.
    stopTweens(this.gImgLevel);
    this.gImgLevel.visible = cardList.length > 0;
    if (!cardList.length) return;
    this.gImgLevel.source = levelPicture(cardLevel);
    // After a deal the level starts at one and a half times its size and springs back. On a plain
    // redraw it stands at its normal size at once.
    this.gImgLevel.scale.set(isNews ? 1.5 : 1);
    if (isNews) tween(this.gImgLevel).to({ scaleX: 1, scaleY: 1 }, 250, ease.back.out);
  }

  private touchBtnStartHandler(): void {
    const { isRunning, freeNum, startCostTid, startCostNum } = game();
    // `isRunning` is tested first, so a tap during a pending request does not reach `mayTap` and
    // does not renew the pause.
    if (isRunning || !this.mayTap(PAUSE.start)) return;
    // A free hand skips the price. Otherwise a lack of items ends the tap here, before anything is
    // marked as running.
    if (!freeNum && !canPay([{ tid: startCostTid, count: startCostNum }])) return;
    game().isRunning = true;
    // `mayTap` has just set `gLastTap` to the present, so both now hold the time of this tap.
    this.gLastStart = this.gLastTap;
    this.request(EventName.REQUEST_CARD_GAME_START, M_AA_CARDGAME_START, () => {
      game().isRunning = false;
    });
  }

  private touchBtnAddHandler(): void {
    const { cardList, addCostTid, addCostNum } = game();
    // Counts from the last accepted tap on any of the three hand buttons. After a start at 0, a
    // tap at 250 is dropped and one at 1000 passes.
    if (!this.mayTap(PAUSE.hand)) return;
    if (cardList.length >= MOST_CARDS) Message.say(TEXT_FULL);
    else if (canPay([{ tid: addCostTid, count: addCostNum }]))
      this.request(EventName.REQUEST_CARD_GAME_ADD, M_AA_CARDGAME_ADD);
  }

  /**
   * With a start at 0 and an added card at 1500, a finish at 1600 passes, because the pause runs
   * from the start. It does not go through `mayTap`, so it records its own time, and the start
   * button then waits its 300.
   */
  private touchBtnFinishHandler(): void {
    const { now } = Clock.getInstance();
    if (now - this.gLastStart < PAUSE.hand) return;
    this.gLastTap = now;
    this.request(EventName.REQUEST_CARD_GAME_FINISH, M_AA_CARDGAME_FINISH);
  }

  /**
   * Sends the bus event, which the controller turns into a command, and waits for `Answer`. A
   * refusal makes the attempt fail, and `undo` then takes back what the caller had set.
   */
  private request(
    event: 'REQUEST_CARD_GAME_START' | 'REQUEST_CARD_GAME_ADD' | 'REQUEST_CARD_GAME_FINISH',
    Answer: MessageClass<BaseMsg>,
    undo: () => void = () => {},
  ): void {
    attempt(event).until(Answer).unless(M_AA_CARDGAME_PROTO_RET).failed(undo);
  }

  /**
   * Notes the time only of a tap that it lets through, so a run of hasty taps does not put off the
   * end of the pause. With a pause of 300 and taps at 0, 200 and 310, the third passes, as it is
   * measured from the first.
   */
  private mayTap(pause: number): boolean {
    const { now } = Clock.getInstance();
    if (now - this.gLastTap < pause) return false;
    this.gLastTap = now;
    return true;
  }

  private showTips(tid: number): void {
    this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid, count: 1 });
  }
}
