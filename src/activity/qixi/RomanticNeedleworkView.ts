/*
 * Shows the festival's board with its progress and prices, and sends the player's draws and
 * refreshes. A draw goes out as a request; the manager takes in the answer and, unless the
 * animation is off, sends the event that starts `runLight`. When the light stops, `showWon`
 * redraws the page from the manager's data. `gRequest` covers the time until the answer and
 * `gIsRunning` the time of the light, and `isBlocked` checks both before anything new is sent.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_STILL_DRAWING } from '#core/text/words';
import { type Attempt, attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { CheckBox } from '#ui/widget/CheckBox';
import { DrawKind } from '../drawShared/messages';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { BoardStatus, M_AA_DOUBLE_7_LOTTERY, M_AA_DOUBLE_7_REFRESH } from './messages';
import { RomanticNeedleworkItem } from './RomanticNeedleworkItem';
import { PER_ROW, RomanticQiXiManager } from './RomanticQiXiManager';
import { TEXT_ALL_WON, TEXT_CHOOSE_FIRST, TEXT_TOO_FEW_LEFT } from './texts';

const TEXT_SKIP = 994233;
const TEXT_REFRESH = 996324;
const TEXT_CYCLE = 996325;

const TEN = 10;
const PITCH = { x: 98, y: 88 };
const ROW_TIME = 250;
const DRAW_TIME = 1500;
/** Where the hand stands that points at the board, and how far it moves back and forth. */
const HAND = { x: 100, y: 56, across: 20, up: 40, time: 520 };

const text = LanguageUtil.getLanguage;
const qixi = () => RomanticQiXiManager.getInstance();

/** The page of the festival: an embroidery frame full of awards. */
export class RomanticNeedleworkView extends OperateActivityBaseView {
  gBoard: Group;
  gTxtCycle: Label;
  gProgress: ProgressBar;
  gTxtProgress: Label;
  gBtnBox: SimpleButton;
  gBtnSearch: SimpleButton;
  gBtnShop: SimpleButton;
  /** Only visible while the board is in play. */
  gGroupPlay: Group;
  gImgCostItem: Image;
  gTxtHeld: Label;
  gBtnRefresh: SimpleButton;
  gTxtRefresh: Label;
  gCheckBox: CheckBox;
  gBtnOne: SummonButton;
  gBtnTen: SummonButton;
  gBtnGenerate: SimpleButton;
  gImgHand: Image;
  readonly gCells: RomanticNeedleworkItem[];
  /**
   * True from the start of the light until `showWon`. The answer has come by then, so `gRequest`
   * alone wouldn't stop a second draw during the animation.
   */
  private gIsRunning: boolean;
  /**
   * The last request for a draw or for a new board. Both share this field, so one kind also blocks
   * the other while it waits.
   */
  private gRequest?: Attempt<unknown>;

  constructor() {
    super('skins.romanticNeedleworkView');
    this.gCells = [];
    this.gIsRunning = false;
    this.gCheckBox.label = text(TEXT_SKIP);
    this.onTap(this.gBtnOne, () => this.draw(DrawKind.ONE));
    this.onTap(this.gBtnTen, () => this.draw(DrawKind.TEN));
    this.onTap(this.gBtnGenerate, this.generate);
    this.onTap(this.gBtnRefresh, this.refresh);
    // The box stands for skipping the animation, so a ticked box sets `isShowMove` to true.
    this.onTap(this.gCheckBox, () => qixi().setMove(this.gCheckBox.selected));
    this.onTap(this.gImgCostItem, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: qixi().costItemId, count: 1 }),
    );
    this.onTap(this.gBtnBox, () => this.appDispatcher(EventName.OPEN_ROMANTIC_STAGE_AWARD_PANEL));
    this.onTap(this.gBtnSearch, () => this.appDispatcher(EventName.OPEN_ROMANTIC_NORMAL_AWARD_PRE_PANEL));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_ROMANTIC_QIXI_SHOP, this.gPageVo));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ROMANTIC_QIXI_VIEW, this.updateView);
    this.listen(EventName.ROMANTIC_QIXI_LOTTERY_RETURN, this.runLight);
    // A change in the bag only touches the number of held items, so the board isn't laid out
    // again.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showHeld);
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gImgHand);
    stopTweens(this.gBoard);
    // Stopping the board's tween also drops its pending call of `showWon`, which would have
    // cleared this flag. If it stayed true, `isBlocked` would refuse every draw after the page is
    // opened again.
    this.gIsRunning = false;
  }

  protected override updateView(): void {
    // `getCountToRefresh` is a getter in spite of its name, so this reads the price itself and not
    // a function.
    const { romanticBaseInfo, currentStageVo, costItemId, currentCycle, allCycle, getCountToRefresh } = qixi();
    if (!romanticBaseInfo) return;
    const { status, lotteryNum, freeNum, gridInfoList } = romanticBaseInfo;
    const isInPlay = status === BoardStatus.IN_PLAY;
    const goal = currentStageVo?.num ?? 0;
    this.gCheckBox.selected = qixi().isShowMove;
    // Without any stage the goal is 0; the bar still gets a maximum of 1, so its range is never
    // empty.
    this.gProgress.maximum = Math.max(1, goal);
    this.gProgress.value = lotteryNum;
    this.gTxtProgress.text = `${lotteryNum}/${goal}`;
    this.gBtnBox.marked = qixi().hasStageToClaim;
    this.gTxtCycle.text = text(TEXT_CYCLE, `${currentCycle}/${allCycle}`);
    this.gTxtRefresh.text = `${getCountToRefresh}`;
    this.gGroupPlay.visible = isInPlay;
    this.gBtnGenerate.visible = !isInPlay;
    this.gImgCostItem.loadByURL(iconUrlOf(costItemId));
    this.gBtnOne.showCost({ tid: costItemId, count: 1 });
    this.gBtnTen.showCost({ tid: costItemId, count: TEN });
    this.gBtnOne.isFree = freeNum > 0;
    this.showHeld();
    this.point(status === BoardStatus.CHOOSING);
    // `splice` cuts off the cells beyond the new board and returns them for removal. If the board
    // shrinks from 30 cells to 25, the last five go and the others are used again.
    for (const spare of this.gCells.splice(gridInfoList.length)) spare.removeFromParent();
    for (const [at, cell] of gridInfoList.entries()) {
      this.gCells[at] ??= this.gBoard.addChild(new RomanticNeedleworkItem());
      // Positions count from 0: the cell at 7 is in column 2 of row 1, which gives x = 196 and y =
      // 88.
      this.gCells[at].position.set((at % PER_ROW) * PITCH.x, Math.floor(at / PER_ROW) * PITCH.y);
      this.gCells[at].data = cell;
    }
  }

  private showHeld(): void {
    this.gTxtHeld.text = `${BagManager.getInstance().getPropCountByTid(qixi().costItemId)}`;
  }

  /** Shows a hand that points at the cells for which the player has to choose awards. */
  private point(isShown: boolean): void {
    const { x, y, across, up, time } = HAND;
    this.gImgHand.visible = isShown;
    // `updateView` can come here many times while the hand is shown, so the old loop has to end
    // before a new one starts.
    stopTweens(this.gImgHand);
    if (!isShown) return;
    this.gImgHand.position.set(x, y);
    tween(this.gImgHand, { loop: true })
      .to({ x: x + across, y: y - up }, time)
      .to({ x, y }, time);
  }

  /** Returns true if the board can't be used now, and tells the player why. */
  private isBlocked(): boolean {
    const { isLastCycleAndGotAll } = qixi();
    // A draw is busy in two phases, first waiting for the answer and then running the light.
    const isBusy = this.gIsRunning || !!this.gRequest?.isWaiting;
    if (isBusy) Message.say(TEXT_STILL_DRAWING);
    else if (isLastCycleAndGotAll) Message.say(TEXT_ALL_WON);
    return isBusy || isLastCycleAndGotAll;
  }

  private draw(type: number): void {
    const { romanticBaseInfo, openCells, costItemId } = qixi();
    const isTen = type === DrawKind.TEN;
    // Free draws count only for the single draw; ten at once have to be paid for even if `freeNum`
    // is above 0.
    const isFree = !isTen && (romanticBaseInfo?.freeNum ?? 0) > 0;
    if (this.isBlocked()) return;
    // With seven open cells a draw of ten stops here before any request, while a single draw still
    // goes through.
    if (isTen && openCells.length < TEN) Message.say(TEXT_TOO_FEW_LEFT);
    else if (isFree || canPay([{ tid: costItemId, count: isTen ? TEN : 1 }])) {
      this.gRequest = attempt(EventName.REQUEST_ROMANTIC_LOTTERY, type).until(M_AA_DOUBLE_7_LOTTERY);
    }
  }

  private generate(): void {
    if (this.isBlocked()) return;
    // In this status the player still owes a choice of awards, so no board is requested yet.
    if (qixi().romanticBaseInfo?.status === BoardStatus.CHOOSING) Message.say(TEXT_CHOOSE_FIRST);
    else this.lay();
  }

  private refresh(): void {
    const price = qixi().getCountToRefresh;
    // The price is checked before the question appears, so a player who can't pay isn't asked at
    // all.
    if (this.isBlocked() || !canPay([{ tid: MoneyId.GOLD_COIN, count: price }])) return;
    AlertII.ask(text(TEXT_REFRESH, HtmlUtil.color(price, ColorUtil.GREEN_STR)), this.lay, this);
  }

  private lay(): void {
    // A first board and a refreshed one use the same request; the paths differ only in the checks
    // before it.
    this.gRequest = attempt(EventName.REQUEST_ROMANTIC_REFRESH).until(M_AA_DOUBLE_7_REFRESH);
  }

  /** Moves a light from row to row over the cells that could be won. A single cell needs no light. */
  private runLight(): void {
    const { openCells, prop } = qixi();
    // The indexes are copied now, since the manager marks the won cells right after this event.
    // Read later, `openCells` would lack them and the light would skip the cells just won.
    const open = openCells.map(({ index }) => index);
    this.gIsRunning = true;
    // `prop` was read above, so the window shows this draw's awards even if the manager's field
    // changes meanwhile.
    this.holdNews(() => GetRewardTipsPanel.show(prop));
    if (open.length <= 1) {
      // The manager marks the won cell only after this event, so the result waits for the next frame.
      tween(this.gBoard).call(() => this.showWon());
      return;
    }
    const rows = Math.ceil(this.gCells.length / PER_ROW);
    const light = tween(this.gBoard);
    for (let row = 1; row <= rows; row++) {
      light
        .call(() => {
          // Each step sets all cells, so lighting one row also darkens the row before it. Cells
          // already won stay dark.
          for (const cell of this.gCells) cell.showRightBg(cell.data.row === row && open.includes(cell.data.index));
        })
        .wait(ROW_TIME);
    }
    // Four rows take 4 * 250 = 1000, so the result waits another 500. From six rows on the rest is
    // 0, and the light runs as long as the rows need.
    light.wait(Math.max(0, DRAW_TIME - rows * ROW_TIME)).call(() => this.showWon());
  }

  private showWon(): void {
    this.gIsRunning = false;
    this.tellNews();
    // With the animation on, the manager doesn't send the view event after a draw, so the page
    // redraws itself here. This also puts out the last lit row, because setting a cell's `data`
    // hides its light.
    this.updateView();
  }
}
