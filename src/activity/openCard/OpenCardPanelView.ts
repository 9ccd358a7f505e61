/*
 * Shows the running session and sends what the player asks for: ten cards at once, a stage's
 * award, the next session or more tickets. The page keeps no lottery state of its own; it reads
 * `OpenCardManager` and draws again on UPDATE_HAPPY_LOTTERY_PANEL, so an answer reaches the view
 * by way of the manager. The ticket count comes from the bag and has its own listener. A single
 * card sends its own request.
 */
import { EventName } from '#core/bus/EventName';
import { CampaignType } from '#core/const/CampaignType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { PropShopManager } from '#pay/shop/PropShopManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { ClaimState } from '../shared/ClaimState';
import { filledPart } from '../shared/race/StageBar';
import { showRewardState } from '../shared/showRewardState';
import { CARD_PITCH, CARD_TICKET, layCards, TEN_CARDS } from './cardTable';
import { FlipKind, M_HAPPY_LOTTERY_DRAW, M_HAPPY_LOTTERY_LOTTERY, M_HAPPY_LOTTERY_NEXT } from './messages';
import { OpenCardItemView } from './OpenCardItemView';
import { OpenCardManager, type OpenCardStageVo } from './OpenCardManager';
import { TEXT_NO_TICKET, TEXT_TAKE_FIRST, TEXT_TOO_FEW_CARDS } from './texts';

const TEXT_SESSION = 32454;
const TEXT_THRESHOLD = 996029;
const TEXT_FINAL_THRESHOLD = 996030;
const TEXT_FREE = 7730540;

const CELL = 78;
const THRESHOLD = { size: 28, color: '#fbeab8' };

const text = LanguageUtil.getLanguage;
const cards = () => OpenCardManager.getInstance();

/** The page with a session's cards, and the awards for its score. */
export class OpenCardPanelView extends BaseHallTabView {
  /**
   * The parts of the skin are in place when `super()` returns, and the constructor uses them at
   * once. Give them no initial value here: it would be assigned after `super()` and overwrite the
   * part.
   */
  gImgBg: Image;
  /** The progress bar with its awards, the final award at its end, and the final award of a session without a bar. */
  gGroup1: Group;
  gGroup2: Group;
  gGroup3: Group;
  gBar: ProgressBar;
  gStages: PropRow;
  gLabNum: Label;
  gLabNum0: Label;
  gLabNum1: Label;
  gLabNum3: Label;
  gTxtFree: Label;
  gImgCostItem: Image;
  gTxtCostCount: Label;
  gGroup: Group;
  gBtnCelebration: SimpleButton;
  gBtnNext: SimpleButton;
  gBtnAddCostItem: SimpleButton;
  gBtnTen: SummonButton;
  gBtnFinalIcon: SimpleButton;
  gBtnFinalIcon0: SimpleButton;
  gBtnFinalAwardIcon: SimpleButton;
  readonly gCards: OpenCardItemView[];

  constructor() {
    super('skins.openCardPanelSkin', true);
    this.gCards = [];
    this.gImgBg.loadByURL(UrlManager.getOpenCardBg());
    this.gImgCostItem.loadByURL(iconUrlOf(CARD_TICKET));
    this.gBtnTen.showCost({ tid: CARD_TICKET, count: TEN_CARDS });
    this.onTap(this.gBtnTen, this.turnTen);
    this.onTap(this.gBtnNext, this.goOn);
    this.onTap(this.gBtnAddCostItem, this.buyTickets);
    this.onTap(this.gBtnCelebration, () => {
      this.appDispatcher(EventName.CLOSE_KINGDOM_CELEBRATION_PANEL);
      this.appDispatcher(EventName.OPEN_KINGDOM_CELEBRATION_PANEL, CampaignType.CELEBRATION_SHOP);
    });
    for (const button of [this.gBtnFinalIcon, this.gBtnFinalIcon0])
      this.onTap(button, () => PopPanelManager.creatPanel('AwardSelectPanel')?.open());
    this.onTap(this.gBtnFinalAwardIcon, () => PopPanelManager.creatPanel('FinalAwadShowPanel')?.open());
  }

  override get surplusTime(): number {
    return cards().getSurplusTime();
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_HAPPY_LOTTERY_PANEL, this.updateView);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showTickets);
    // State that came before the page was listening sends no further event, so both parts are
    // drawn once directly.
    this.updateView();
    this.showTickets();
  }

  protected override onCoolTimeHandler(): void {
    super.onCoolTimeHandler();
    if (!this.surplusTime) this.appDispatcher(EventName.CLOSE_KINGDOM_CELEBRATION_PANEL);
  }

  private get tickets(): number {
    return BagManager.getInstance().getPropCountByTid(CARD_TICKET);
  }

  private showTickets(): void {
    this.gTxtCostCount.text = `${this.tickets}`;
  }

  private updateView(): void {
    const info = cards().getMyInfo();
    // The player's state has not come yet; its arrival sends the event that leads back here.
    if (!info) return;
    const { sessionId, score, freeTime } = info;
    const stages = cards().getLotteryStageCfgVoDic(sessionId);
    const { finalStage } = cards();
    this.gLabNum3.text = text(TEXT_SESSION, sessionId);
    this.gLabNum.text = `${score}`;
    this.gTxtFree.text = text(TEXT_FREE, freeTime);
    // The score must have reached the final threshold too, but the awards may still be waiting;
    // `goOn` checks the final one.
    this.gBtnNext.visible = stages.every(({ scroeNum }) => score >= scroeNum);
    for (const icon of [this.gBtnFinalIcon, this.gBtnFinalIcon0]) icon.marked = finalStage?.state === ClaimState.READY;
    for (const label of [this.gLabNum0, this.gLabNum1])
      label.text = finalStage ? text(TEXT_FINAL_THRESHOLD, finalStage.scroeNum) : '';
    this.showCards(sessionId);
    this.showStages(sessionId, score);
  }

  private showCards(sessionId: number): void {
    const records = cards().getLotteryRandCfgVoDic(sessionId);
    const { columns, left, top } = layCards(records.length);
    // `splice` cuts the list to the number of cards and returns the rest: going from 20 cards to
    // 18 removes the last two views. The others are reused with new data.
    for (const spare of this.gCards.splice(records.length)) spare.removeFromParent();
    for (const [at, record] of records.entries()) {
      this.gCards[at] ??= this.gGroup.addChild(new OpenCardItemView());
      this.gCards[at].data = record;
      // `at` is the place in the layout, not the card's `index`. For 18 cards there are 6 columns,
      // left is 5 and top 48, so the eighth card (`at` 7) lies at 5 + 96 = 101 and 48 + 96 = 144.
      this.gCards[at].position.set(left + (at % columns) * CARD_PITCH, top + Math.floor(at / columns) * CARD_PITCH);
    }
  }

  /** The last stretch of the bar leads to the final award. */
  private showStages(sessionId: number, score: number): void {
    // The manager returns at most four stages, highest first, while the bar runs from the lowest.
    // `reverse` works in place, hence the copy.
    const stages = [...cards().getStageAward(sessionId)].reverse();
    const hasStages = stages.length > 0;
    for (const part of [this.gGroup1, this.gGroup2]) part.visible = hasStages;
    this.gGroup3.visible = !hasStages;
    if (!hasStages) return;
    const { width } = this.gBar;
    // There is one stretch more than there are single stages. On a bar 500 wide, four of them
    // stand at 100, 200, 300 and 400, and the end is left for the final award.
    const pitch = width / (stages.length + 1);
    this.gStages.pitchX = pitch;
    this.gStages.x = this.gBar.x + pitch - CELL / 2;
    this.gStages.show(
      stages.map(({ awardList }) => awardList[0]),
      (cell, at) => {
        cell.setNameLabelSize(THRESHOLD.size);
        cell.showNameLabel();
        cell.updateName(HtmlUtil.color(text(TEXT_THRESHOLD, stages[at].scroeNum), THRESHOLD.color));
        showRewardState(cell, stages[at].state, () => this.claim(stages[at]));
      },
    );
    // For a missing final stage the empty list makes `flatMap` add nothing, so no false threshold
    // gets in.
    const needs = [...stages, cards().finalStage].flatMap((stage) => stage?.scroeNum ?? []);
    // Three single stages give 0.25, 0.5 and 0.75, and a final one gives 1. Scores and places
    // belong together by index, so both lists must stay equally long.
    const places = needs.map((_, at) => (at + 1) / (stages.length + 1));
    this.gBar.value = filledPart(score, [0, ...needs], [0, ...places]);
  }

  /**
   * Serves the stages on the bar, which have no choice of awards, so the first is the one to take.
   * An answer with another stage's score does not end this attempt.
   */
  private claim({ scroeNum: score, awardList: [{ tid, count }] }: OpenCardStageVo): void {
    attempt(EventName.REQUEST_LOTTERY_STAGE_AWARD, { score, tid, count }).until(
      M_HAPPY_LOTTERY_DRAW,
      (answer) => answer.score === score,
    );
  }

  /**
   * Free turns do not count here, unlike for a single card. Tickets are checked first, so a player
   * short of both tickets and cards is told about the tickets.
   */
  private turnTen(): void {
    if (this.tickets < TEN_CARDS) Message.say(TEXT_NO_TICKET);
    else if (cards().remainCard() < TEN_CARDS) Message.say(TEXT_TOO_FEW_CARDS);
    else {
      attempt(EventName.REQUEST_LOTTERY_LOTTERY, { type: FlipKind.TEN, pos: 0 }).until(M_HAPPY_LOTTERY_LOTTERY);
    }
  }

  private goOn(): void {
    if (!cards().isHadTotalAward()) Message.say(TEXT_TAKE_FIRST);
    else attempt(EventName.REQUEST_NEXT_HAPPY_LOTTERY).until(M_HAPPY_LOTTERY_NEXT);
  }

  private buyTickets(): void {
    const good = PropShopManager.getInstance().fastBuyOffer(CARD_TICKET);
    if (good) this.appDispatcher(EventName.OPEN_BUY_CARD_PANEL, good);
    else MoneyUtil.showShortage(CARD_TICKET, 1);
  }
}
