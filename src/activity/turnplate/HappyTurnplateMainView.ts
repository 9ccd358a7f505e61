/*
 * Shows the wheel with its prices, free turn, daily limit and boxes, and starts turns. A tap is
 * first checked against the manager's counts, then a request goes out on the bus. The answer
 * reaches the manager, which saves the new counts and prizes and sends the event that starts the
 * wheel. That answer doesn't redraw the page: the wheel's score callback does. The other updates
 * from the manager redraw it at once.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_STILL_DRAWING } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { amountsOf } from '#items/prop/amounts';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { CheckBox } from '#ui/widget/CheckBox';
import { TapGuard } from '#ui/widget/TapGuard';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import type { StageBar } from '../shared/race/StageBar';
import type { Wheel } from '../wheel/Wheel';
import { HappyTurnplateManager } from './HappyTurnplateManager';
import { M_AA_HAPPY_TURNPLATE_LOTTERY } from './messages';
import { TEXT_NO_SCORE } from './texts';

/**
 * These are the values of `type` in the lottery command, not numbers of turns: ten turns are type
 * 2.
 */
const ONE = 1;
const TEN = 2;
/**
 * The test of the daily limit waits 1100 between its taps to get past this pause, so a longer
 * pause needs a longer wait there.
 */
const TAP_PAUSE = 1000;
const DAY = 86400;
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8];
const WHITE = '#ffffff';

const TEXT_NOT_TEN_LEFT = 1020288;
const TEXT_NONE_LEFT = 1020289;
const TEXT_LEFT_TODAY = 1020290;
const TEXT_TURNS = 1020291;
const TEXT_SKIP = 994233;
const TEXT_FREE_IN = 14380;
const TEXT_SCORE_FROM = 7730300;

const text = LanguageUtil.getLanguage;
const turnplate = () => HappyTurnplateManager.getInstance();

/** The page with the turntable. */
export class HappyTurnplateMainView extends OperateActivityBaseView {
  gWheel: Wheel;
  gStages: StageBar;
  gScoreIcon: Image;
  gScoreTxt: Label;
  gAddScoreIcon: SimpleButton;
  gBtnLog: SimpleButton;
  gCheckBox: CheckBox;
  gLabHadTurn: Label;
  gTxtLeftLotteryTime: Label;
  gBtnApply_1: SimpleButton;
  gBtnApply_2: SimpleButton;
  gPrice_1: Group;
  gTxtPrice_1: Label;
  gTxtPrice_2: Label;
  gTxtFree_1: Label;
  gTxtFreeTime: Label;
  private readonly gTaps: TapGuard;

  constructor() {
    super('skins.happyTurnplateMainView');
    this.gTaps = new TapGuard(TAP_PAUSE);
    this.gWheel.dress({
      rim: UrlManager.getHappyTurntableResByStr('turnplateBg.png'),
      disc: UrlManager.getHappyTurntableResByStr('turntable_1.png'),
      pointer: 'lotteryDraw_json.point_2_png',
      hub: 'lotteryDraw_json.circle_2_png',
    });
    this.gWheel.scoreIcon = this.gScoreIcon;
    this.gWheel.onScore = () => this.updateView();
    this.gCheckBox.label = text(TEXT_SKIP);
    this.gStages.from = 0;
    this.gStages.onStage = ({ id }) => this.appDispatcher(EventName.OPEN_HAPPY_TURNPLATE_BOX_PANEL, id);
    this.onTap(this.gBtnApply_1, () => this.onApplyHandler(ONE));
    this.onTap(this.gBtnApply_2, () => this.onApplyHandler(TEN));
    this.onTap(this.gBtnLog, () => this.appDispatcher(EventName.OPEN_HAPPY_TURNPLATE_LOG_PANEL));
    this.onTap(this.gAddScoreIcon, () => this.appDispatcher(EventName.OPEN_RECHARGE_VIEW));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_HAPPY_TURNPLATE_VIEW, this.updateView);
    // Listening has a second effect: the manager checks whether this event has a listener, and if
    // so it leaves the prizes to the wheel instead of showing them itself.
    this.listen(EventName.RETURN_HAPPY_TURNPLATE_LOTTERY, this.onStartLotteryDrawHandler);
  }

  protected override updateView(): void {
    const { lottery1, lottery10, goldToScore, stageList, vo } = turnplate();
    // Puts the prizes in the order of their places, whatever order the server sent them in. An id
    // without a prize adds nothing, so the list is empty until the configuration has come.
    const awards = SLOTS.flatMap((id) => turnplate().getHappyTurnplateAwardById(id) ?? []);
    this.gWheel.show(amountsOf(awards));
    this.gTxtPrice_1.text = `×${lottery1}`;
    this.gTxtPrice_2.text = `×${lottery10}`;
    this.setTipContent(text(TEXT_SCORE_FROM, goldToScore));
    this.gStages.show(stageList, vo?.totalLotteryNum ?? 0);
    this.setScore();
    this.updateFreeTimeText();
  }

  /**
   * Also works before the counts have arrived: each of them then counts as 0.
   */
  private setScore(): void {
    const { vo, maxLotteryNum } = turnplate();
    const { score = 0, totalLotteryNum = 0, todayLotteryNum = 0 } = vo ?? {};
    // With a limit of 20 and 15 turns made, 5 are left. A count above the limit gives 0, not a
    // negative number.
    const left = Math.max(0, maxLotteryNum - todayLotteryNum);
    this.gScoreTxt.text = `x${score}`;
    this.gLabHadTurn.htmlText = text(TEXT_TURNS, HtmlUtil.color(totalLotteryNum, WHITE));
    // A limit of 0 means that there is none. `left` is 0 then as well, which would read as if no
    // turns remained, so the text is emptied.
    this.gTxtLeftLotteryTime.htmlText = maxLotteryNum ? text(TEXT_LEFT_TODAY, HtmlUtil.color(left, WHITE)) : '';
  }

  private updateFreeTimeText(): void {
    const isFree = (turnplate().vo?.freeLotteryNum ?? 0) > 0;
    const { gTxtFreeTime } = this;
    this.gBtnApply_1.isFree = this.gTxtFree_1.visible = isFree;
    this.gPrice_1.visible = !isFree;
    // The old countdown has to stop before the text is cleared, or it could write into the label
    // again.
    stopCountDown(gTxtFreeTime);
    gTxtFreeTime.text = '';
    // Without counts it isn't known whether a turn is free, so no waiting time is shown.
    if (isFree || !turnplate().vo) return;
    const freeIn = (seconds: number) =>
      seconds ? text(TEXT_FREE_IN, HtmlUtil.color(TimeUtil.getTimeStrBySeconds4(seconds), ColorUtil.GREEN_STR)) : '';
    // The end is today's zero time plus 86400 seconds, so at 23:00 the text starts at one hour. At
    // 0 it becomes empty, but the free mark stays hidden until the server sends a new
    // `freeLotteryNum`.
    countDown(gTxtFreeTime, TimeUtil.getZeroTimeToday() + DAY, freeIn);
  }

  /**
   * The order of the two conditions matters: for TEXT_NONE_LEFT the guard isn't asked at all, so
   * that message doesn't count as a tap. The other refusals do pass through the guard.
   */
  private onApplyHandler(type: number): void {
    const refusal = this.refusalOf(type);
    // The message about today's limit can always be shown. All other taps go through the guard, so that a double tap
    // doesn't turn twice.
    if (refusal === TEXT_NONE_LEFT || this.gTaps.pass()) {
      // No condition is given for the answer, so a refusal ends the attempt as well and the player
      // can ask again.
      if (refusal) Message.say(refusal);
      else attempt(EventName.REQUEST_HAPPY_TURNPLATE_LOTTERY, { type }).until(M_AA_HAPPY_TURNPLATE_LOTTERY);
    }
  }

  /**
   * Returns the id of the text that explains why the turn can't start, or 0 if it can. The order
   * ranks the reasons: with 5 turns left and too few points, a tap for ten turns reports the
   * points.
   */
  private refusalOf(type: number): number {
    const { vo, maxLotteryNum, lottery1, lottery10 } = turnplate();
    const { score = 0, todayLotteryNum = 0, freeLotteryNum = 0 } = vo ?? {};
    // No limit becomes infinity, so that both comparisons with `left` below are false without a
    // case of their own.
    const left = maxLotteryNum ? maxLotteryNum - todayLotteryNum : Number.POSITIVE_INFINITY;
    if (left <= 0) return TEXT_NONE_LEFT;
    if (this.gWheel.isPlaying) return TEXT_STILL_DRAWING;
    // A free turn replaces the price of a single turn only. With 3 points, a price of 10 and one
    // free turn, a single turn goes ahead, while ten turns still need the full `lottery10`.
    if (type === TEN ? score < lottery10 : score < lottery1 && !freeLotteryNum) return TEXT_NO_SCORE;
    return type === TEN && left < 10 ? TEXT_NOT_TEN_LEFT : 0;
  }

  /**
   * The manager stores the prizes before it sends the event, so the list read here belongs to the
   * new turn.
   */
  private onStartLotteryDrawHandler(): void {
    this.gWheel.play(turnplate().lotteryAwardList, this.gCheckBox.selected);
  }
}
