/*
 * Shows the lantern lottery and sends its draws and claims. State is read from
 * `NationalDayManager`, and an update event redraws the page from it. A draw takes a longer path:
 * the answer makes the manager send the ids of the lanterns, `updateMove` plays their flare, and
 * `returnSuccView` then shows the awards and triggers the redraw. Lanterns and stage items are
 * reused by index, so their arrays keep the order of the manager's lists.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_STILL_DRAWING } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { canPay } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { DrawKind } from '../drawShared/messages';
import { showNextStage } from '../drawShared/nextStage';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { ClaimState } from '../shared/ClaimState';
import { filledPart } from '../shared/race/StageBar';
import {
  LineType,
  M_AA_NATION_DAY_LINE_DRAW,
  M_AA_NATIONAL_DAY_LOTTERY,
  M_AA_NATIONAL_DAY_STAGE_DRAW,
} from './messages';
import { NationalDayItemView } from './NationalDayItemView';
import { NationalDayLineStageItem } from './NationalDayLineStageItem';
import { type NationalDayLineAwardVo, NationalDayManager } from './NationalDayManager';
import { wobble } from './wobble';

const TEXT_LINES = 996438;

/**
 * Multiplies the price of a draw; the kind sent to the server is `DrawKind.TEN`.
 */
const TEN = 10;
const TAP_PAUSE = 500;
/** Milliseconds after which the flare is over and the awards are shown. */
const FLARE_TIME = 800;
const REWARD_MIDDLE = 56;
/** Where the rewards for the board's lines stand around it. */
const BESIDE = { left: 57, right: 540, below: 455 };

const text = LanguageUtil.getLanguage;
const lottery = () => NationalDayManager.getInstance();

/**
 * Rewards of rows stand at the right and those of columns below: row 3 is at (540, 76 * 2 + 68 =
 * 220), column 2 at (80 + 138 = 218, 455). Other lines end in a lower corner, where `val` plays no
 * part.
 */
function placeOf({ type, val }: NationalDayLineAwardVo): [x: number, y: number] {
  if (type === LineType.ROW) return [BESIDE.right, 76 * (val - 1) + 68];
  if (type === LineType.COLUMN) return [80 * (val - 1) + 138, BESIDE.below];
  return [type === LineType.TO_LEFT ? BESIDE.left : BESIDE.right, BESIDE.below];
}

/** The page of the national day: a board of lanterns, with a reward for each line that is fully lit. */
export class NationalDayMainView extends OperateActivityBaseView {
  gGroupGrid: Group;
  gRewards: PropRow;
  gGroupStages: Group;
  gLineBar: ProgressBar;
  gTxtLines: Label;
  gStage: PropGrid;
  gProgress: ProgressBar;
  gTxtProgress: Label;
  gImgCostItem: Image;
  gTxtHeld: Label;
  gBtnOne: SummonButton;
  gBtnTen: SummonButton;
  /**
   * Index for index the lanterns of `getGridList`, which `updateMove` relies on.
   */
  readonly gCells: NationalDayItemView[];
  readonly gStages: NationalDayLineStageItem[];
  private readonly gTaps: TapGuard;

  constructor() {
    super('skins.nationalDayMainViewSkin');
    this.gCells = [];
    this.gStages = [];
    this.gTaps = new TapGuard(TAP_PAUSE);
    this.gRewards.cellSize = 'small';
    this.onTap(this.gBtnOne, () => this.draw(DrawKind.ONE));
    this.onTap(this.gBtnTen, () => this.draw(DrawKind.TEN));
    this.onTap(this.gImgCostItem, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: lottery().costTid, count: 1 }),
    );
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_NATIONAL_DAY_VIEW, this.updateView);
    // This listener also tells the manager that the page is open. Without it the manager shows the
    // awards at once and plays no flare.
    this.listen(EventName.NATIONAL_DAY_LOTTERY_RETURN_VIEW, this.updateMove);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showHeld);
  }

  protected override updateView(): void {
    const { infoVo, costTid, costNum, finishLineList } = lottery();
    this.gImgCostItem.loadByURL(iconUrlOf(costTid));
    this.gBtnOne.showCost({ tid: costTid, count: costNum });
    this.gBtnTen.showCost({ tid: costTid, count: TEN * costNum });
    this.showHeld();
    // The price and the held items don't depend on the player's progress, so they are shown even
    // before it arrives.
    if (!infoVo) return;
    // Only the single draw can be free.
    this.gBtnOne.isFree = infoVo.freeNum > 0;
    this.gTxtLines.text = text(TEXT_LINES, finishLineList.length);
    showNextStage(this, lottery().getStageList(), infoVo.allLotteryNum, (id) =>
      attempt(EventName.REQUEST_NATIONAL_DAY_STAGE_DRAW, { id }).until(M_AA_NATIONAL_DAY_STAGE_DRAW),
    );
    this.showBoard();
    this.showRewardBar();
  }

  private showBoard(): void {
    const grid = lottery().getGridList();
    // A smaller board drops its surplus lanterns; the rest are reused and drawn anew.
    for (const spare of this.gCells.splice(grid.length)) spare.removeFromParent();
    for (const [at, cell] of grid.entries()) {
      this.gCells[at] ??= this.gGroupGrid.addChild(new NationalDayItemView());
      this.gCells[at].show(cell);
    }
    const lines = lottery().getAwardList();
    const awards = lines.map(({ award }) => award);
    // `awards` and `lines` share their order, so `at` finds the line that belongs to a cell.
    this.gRewards.show(awards, (cell, at) => this.dressReward(cell, lines[at]));
  }

  private dressReward(cell: PropGrid, line: NationalDayLineAwardVo): void {
    const { id, state } = line;
    // The cell swings around its middle, and `placeOf` gives the place of that middle.
    cell.pivot.set(REWARD_MIDDLE);
    // The cell swings, and an effect on it would have to be drawn anew in every frame.
    cell.showEffect = false;
    cell.position.set(...placeOf(line));
    wobble(cell, state === ClaimState.READY);
    if (state === ClaimState.TAKEN) cell.showGouMark2();
    // A callback is set for a ready line only, and it claims by the line's id.
    if (state !== ClaimState.READY) return;
    cell.addBubble();
    cell.setCallBack(() =>
      attempt(EventName.REQUEST_NATIONAL_DAY_LINE_AWARD_DRAW, { id }).until(M_AA_NATION_DAY_LINE_DRAW),
    );
  }

  private showRewardBar(): void {
    const stages = lottery().getLineStageList();
    // The stages stand at equal distances, whatever number of lines they need: four stages are at
    // 0.25, 0.5, 0.75 and 1.
    const places = stages.map((_, at) => (at + 1) / stages.length);
    for (const spare of this.gStages.splice(stages.length)) spare.removeFromParent();
    for (const [at, stage] of stages.entries()) {
      this.gStages[at] ??= this.gGroupStages.addChild(new NationalDayLineStageItem());
      // Centres the item on its place along the bar.
      this.gStages[at].x = this.gLineBar.width * places[at] - this.gStages[at].width / 2;
      this.gStages[at].show(stage);
    }
    const needs = stages.map(({ need }) => need);
    // Needs aren't spaced like places, so both lists go along, each with a 0 for the bar's start.
    // With needs of 2 and 6, two finished lines belong to place 0.5 and not to a third.
    this.gLineBar.value = filledPart(lottery().finishLineList.length, [0, ...needs], [0, ...places]);
  }

  private showHeld(): void {
    this.gTxtHeld.text = `${BagManager.getInstance().getPropCountByTid(lottery().costTid)}`;
  }

  /** Plays the flare of the lanterns that a draw has lit, and shows the draw's result afterwards. */
  private updateMove({ data: lit }: LumEvent<readonly number[]>): void {
    // The manager has already counted these lanterns as lit, but the cells keep their former
    // picture until the page is redrawn. A draw that hits a lantern already lit makes it flare
    // too.
    for (const [at, { id }] of lottery().getGridList().entries()) if (lit.includes(id)) this.gCells[at].flare();
    // The flare lasts 500 ms, so it is over by then. Until this call `isRunning` stays true and
    // blocks further draws; if it never came, no draw could follow.
    Clock.getInstance().setTimeout(() => lottery().returnSuccView(), this, FLARE_TIME);
  }

  private draw(type: number): void {
    const { infoVo, isRunning, costTid, costNum } = lottery();
    if (!infoVo) return;
    const isTen = type === DrawKind.TEN;
    // Free draws don't lower the price of ten: at a `costNum` of 3 that costs 30, even with a free
    // draw left.
    const isFree = !isTen && infoVo.freeNum > 0;
    // `isRunning` begins only with the server's answer. The guard covers the time right after a
    // tap, when the answer is still on its way.
    if (isRunning || !this.gTaps.isOpen) Message.say(TEXT_STILL_DRAWING);
    else if (isFree || canPay([{ tid: costTid, count: isTen ? TEN * costNum : costNum }])) {
      // Starts the pause only for a draw that is really sent, so a tap that fails for lack of
      // items doesn't block the next one.
      this.gTaps.pass();
      attempt(EventName.REQUEST_NATIONAL_DAY_LOTTERY, { type }).until(M_AA_NATIONAL_DAY_LOTTERY);
    }
  }
}
