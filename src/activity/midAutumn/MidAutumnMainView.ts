/*
 * Shows the festival's lottery, with its lines of awards, stages, costs and buttons, as the
 * manager holds them. A tap on a draw button has to pass the checks for a running draw, the price
 * and the pause between taps before a request goes out. The manager keeps the result as `selectId`
 * and tells the page, which runs the light and lets the award pulse. `showAward` then clears the
 * result and brings a redraw. Until that happens the page refuses further draws, so the animation
 * has to end in `showAward` on each path.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_STILL_DRAWING } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { showNextStage } from '../drawShared/nextStage';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { MidAutumnItemView } from './MidAutumnItemView';
import { MidAutumnManager } from './MidAutumnManager';
import { DrawPayment, M_AA_MID_AUTUMN_LOTTERY, M_AA_MID_AUTUMN_STAGE_DRAW } from './messages';

const TEXT_GOLD_LEFT = 996375;
const TEXT_DRAWN = 996376;
const TEXT_NO_GOLD_DRAW = 996377;

const TAP_PAUSE = 500;
const LINE_HEIGHT = 108;
/** As many lines fit onto the page. If there are more, they are smaller. */
const LINES = 4;
/** Milliseconds for which the light stays on the award before the award grows. */
const REST = 300;

const text = LanguageUtil.getLanguage;
const lottery = () => MidAutumnManager.getInstance();

/** The festival's page. During a draw a light runs along the player's current line. */
export class MidAutumnMainView extends OperateActivityBaseView {
  gGroupLines: Group;
  gStage: PropGrid;
  gTxtDrawn: Label;
  gProgress: ProgressBar;
  gTxtProgress: Label;
  gImgCostItem: Image;
  gTxtHeld: Label;
  gTxtGoldLeft: Label;
  gBtnShop: SimpleButton;
  gBtnItem: SummonButton;
  gBtnGold: SummonButton;
  readonly gLines: MidAutumnItemView[];
  private readonly gTaps: TapGuard;

  constructor() {
    super('skins.midAutumnMainView');
    this.gLines = [];
    this.gTaps = new TapGuard(TAP_PAUSE);
    this.onTap(this.gBtnItem, this.drawWithItem);
    this.onTap(this.gBtnGold, this.drawWithGold);
    this.onTap(this.gBtnShop, () => {
      if (this.isFree()) this.appDispatcher(EventName.OPEN_MID_AUTUMN_SHOP_PANEL, this.gPageVo);
    });
    this.onTap(this.gImgCostItem, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: lottery().costItemId, count: 1 }),
    );
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_MID_AUTUMN_VIEW, this.updateView);
    // The manager takes a listener for this event as the sign that the page is open. Without one
    // it shows the award at once.
    this.listen(EventName.MID_AUTUMN_LOTTERY_RETURN_VIEW, this.showDraw);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showHeld);
  }

  /** If the player leaves the page during the animation, his award is shown at once. After a logout it isn't shown. */
  override deActive(): void {
    super.deActive();
    // `showAward` does nothing when no result is waiting, so a later call from the animation can't
    // show the award twice.
    if (GameManager.getInstance().isGameStart) lottery().showAward();
  }

  protected override updateView(): void {
    const { baseInfoVo, costItemId, costItemNum, costGoldNum, maxLine } = lottery();
    this.gImgCostItem.loadByURL(iconUrlOf(costItemId));
    this.gBtnItem.showCost({ tid: costItemId, count: costItemNum });
    this.gBtnGold.showCost({ tid: MoneyId.GOLD_COIN, count: costGoldNum });
    this.showHeld();
    // The costs and the held items come from the configuration and the bag and can be shown
    // without the player's progress. Everything below needs it.
    if (!baseInfoVo) return;
    const { freeNum, goldNum, allLotteryNum, currentLine } = baseInfoVo;
    this.gBtnItem.isFree = freeNum > 0;
    this.gTxtGoldLeft.text = text(TEXT_GOLD_LEFT, goldNum);
    this.gTxtDrawn.text = text(TEXT_DRAWN, allLotteryNum);
    // Five lines are scaled to 4 / 5 = 0.8 and so take the height of four. Without lines the
    // quotient is Infinity, and the scale stays 1.
    this.gGroupLines.scale.set(Math.min(1, LINES / maxLine));
    // `splice` cuts the views beyond the last line out of the list and returns them; the others
    // are kept for reuse.
    for (const spare of this.gLines.splice(maxLine)) spare.removeFromParent();
    // Lines count from 1 and `gLines` from 0. Going upwards fills the list without holes.
    for (let line = 1; line <= maxLine; line++) {
      this.gLines[line - 1] ??= this.addLine(line);
      this.gLines[line - 1].show(lottery().getAwardVoFromLine(line), line === currentLine);
    }
    showNextStage(this, lottery().stageList, allLotteryNum, (id) => this.claim(id));
  }

  private addLine(line: number): MidAutumnItemView {
    const view = this.gGroupLines.addChild(new MidAutumnItemView(line));
    view.y = (line - 1) * LINE_HEIGHT;
    return view;
  }

  private showHeld(): void {
    this.gTxtHeld.text = `${BagManager.getInstance().getPropCountByTid(lottery().costItemId)}`;
  }

  /**
   * `line` is where the draw began, as the manager's `currentLine` may already be the next one.
   * Its view must exist by now, so `updateView` has to have run with the configured lines.
   */
  private showDraw({ data: { line } }: LumEvent<{ readonly line: number }>): void {
    const { selectId } = lottery();
    const drawnOn = this.gLines[line - 1];
    const tell = () => lottery().showAward();
    drawnOn.sweep(selectId, () => {
      // `some` stops at the first line that has the award, so just one cell grows and `tell` is
      // passed on to one animation. If that is the line of the light, the cell waits 300 ms first;
      // on another line it grows at once.
      const pulses = this.gLines.some((each) => each.pulse(selectId, each === drawnOn ? REST : 0, tell));
      // When no line has the award, no pulse will call `tell`. Without this call the result would
      // stay and `isFree` would go on returning false.
      if (!pulses) tell();
    });
  }

  /** Returns false while a draw is under way, and tells the player so. */
  private isFree(): boolean {
    // 0 means that no draw is waiting, so this relies on award ids other than 0.
    const isFree = !lottery().selectId;
    if (!isFree) Message.say(TEXT_STILL_DRAWING);
    return isFree;
  }

  private claim(id: number): void {
    if (!this.isFree()) return;
    attempt(EventName.REQUEST_MID_AUTUMN_STAGE_DRAW, { id }).until(M_AA_MID_AUTUMN_STAGE_DRAW);
  }

  private drawWithItem(): void {
    const { baseInfoVo, costItemId, costItemNum } = lottery();
    // A free draw skips `canPay`, so it works without the item. As a function, the check runs only
    // after the info is known to be there and no draw is under way.
    const isPaid = () => !!baseInfoVo?.freeNum || canPay([{ tid: costItemId, count: costItemNum }]);
    if (baseInfoVo && this.isFree() && isPaid()) this.request(DrawPayment.ITEM);
  }

  private drawWithGold(): void {
    const { baseInfoVo, costGoldNum } = lottery();
    if (!baseInfoVo || !this.isFree()) return;
    // Draws for gold have a limit of their own. It is tested before the price, so a player who has
    // used them up is told that first.
    if (baseInfoVo.goldNum < 1) Message.say(TEXT_NO_GOLD_DRAW);
    else if (canPay([{ tid: MoneyId.GOLD_COIN, count: costGoldNum }])) this.request(DrawPayment.GOLD);
  }

  /**
   * `selectId` is set when the reply arrives, so `isFree` still lets through a second tap made
   * before then. The guard, with its 500 ms, is there for such taps.
   */
  private request(type: number): void {
    if (!this.gTaps.pass()) Message.say(TEXT_STILL_DRAWING);
    else attempt(EventName.REQUEST_MID_AUTUMN_LOTTERY, type).until(M_AA_MID_AUTUMN_LOTTERY);
  }
}
