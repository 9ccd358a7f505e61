/*
 * Draws the board, takes the player's throws and animates them. The state lives in
 * `MonoployManager`, whose events lead to a full redraw, a redraw of squares and boxes, or a walk.
 * A throw passes through `throwDice`, which starts the roll, `askForThrow`, which sends the
 * request, and `walk`, which swaps the roll for the number and moves the figure. The manager holds
 * back news until the walk is over; then `updateView` brings the button back and puts the figure
 * on the server's square. `gOldSquare` links the two, as each walk starts from it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { currentDecision, runAs } from '#core/wire/decisions';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { Label } from '#ui/text/Label';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { ClaimState } from '../shared/ClaimState';
import type { StageBar } from '../shared/race/StageBar';
import { STEP_TIME, squareAfter, squarePlace } from './board';
import { MonoployGridItem } from './MonoployGridItem';
import { type MonoployInfo, MonoployManager, type MonoployStage } from './MonoployManager';
import { M_AA_MONOPLOY_LOTTERY } from './messages';

const TEXT_FREE_THROW = 996237;
const TEXT_THROW = 996238;
const TEXT_FREE_LEFT = 996239;
const TEXT_CYCLE = 996240;
const TEXT_NO_DICE = 996241;
const TEXT_NO_STORE = 32439;
const TEXT_THROWN = 7731701;
const TEXT_BIG_BOX = 7731702;

const { LIMIT_TIME_STORE } = OPERATE_ACTIVITY_TYPE;
/**
 * The id of the stage that has a button of its own and is left out of the bar.
 */
const BIG_BOX = 6;
/**
 * Added to the result of `squarePlace` to get the figure's position: square 7 is at 486, 0, so the
 * figure stands at 508, 240.
 */
const FIGURE = { x: 22, y: 240 };
/**
 * Leads from a square's corner to its centre, because a `MonoployGridItem` is positioned by its
 * middle.
 */
const SQUARE = { x: 72, y: 61 };
/**
 * One loop is five full turns in 500 ms. The request waits for 400 ms, so the roll can be seen
 * even if the answer comes at once.
 */
const SPIN = { angle: 1800, time: 500, askAfter: 400 };
const EFFECT_STAR = 1513;
const TRAIL_TIME = 500;
const BIG_BOX_LOOKS = { open: 'monoploy_json.bigBox_open_png', closed: 'monoploy_json.bigBox_png' };

const text = LanguageUtil.getLanguage;
const board = () => MonoployManager.getInstance();

/** The page with the board. */
export class MonoployPanel extends OperateActivityBaseView {
  gSquares: Group;
  gImgMan: Image;
  gGroupCenter: Group;
  gImgSpin: Image;
  gImgFace: Image;
  gBtnThrow: SimpleButton;
  gImgDice: Image;
  gTxtDice: Label;
  gTxtFree: Label;
  gTxtCycle: Label;
  gTxtScore: Label;
  gScoreBar: ProgressBar;
  gTxtCount: Label;
  gBtnShop: SimpleButton;
  gBigBox: SimpleButton;
  gTxtBigBox: Label;
  gStages: StageBar;
  /** The square on which the figure last stood, and the squares whose doubling has been announced. */
  private gOldSquare: number;
  private gAnnounced: readonly number[];
  /**
   * The star that is playing, or null. It is kept so that closing the page or showing another star
   * can reset it.
   */
  private gStar: Effect | null;

  constructor() {
    super('skins.monoployPanelSkin');
  }

  protected override configUI(): void {
    // Only a starting value: `placeMan` replaces it as soon as the server's state is shown.
    this.gOldSquare = 1;
    this.gAnnounced = [];
    this.gStar = null;
    this.gStages.from = 0;
    this.gStages.onStage = ({ id }) => this.openBox(id);
    this.onTap(this.gBigBox, () => this.openBox(BIG_BOX));
    this.onTap(this.gBtnThrow, this.throwDice);
    this.onTap(this.gBtnShop, this.goToStore);
    // The area also covers the caption below the button.
    this.gBtnShop.setTouchAreaSize(110, 136);
    this.onTap(this.gImgDice, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: board().getItemId(), count: 1 }),
    );
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_MONOPLOY_PANEL_VIEW, this.updateView);
    this.listen(EventName.UPDATE_MONOPLOY_AWARD_VIEW, this.showAwards);
    this.listen(EventName.UPDATE_MONOPLOY_MAN_POS, ({ data }) => this.walk(data.newPos));
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showDice);
  }

  override deActive(): void {
    super.deActive();
    // The request hangs on a tween of `gImgSpin`, so closing the page in the first 400 ms of a
    // roll also drops the throw.
    for (const moving of [this.gImgSpin, this.gImgMan]) stopTweens(moving);
    this.gStar?.reset();
    this.gStar = null;
    // `updateView` takes a visible `gImgSpin` for a throw in progress. Left visible, it would keep
    // the button hidden when the page is opened again.
    this.gImgSpin.visible = false;
  }

  protected override updateView(): void {
    const info = board().getMonoployInfo();
    // News that comes during a throw must not end the roll.
    if (!this.gImgSpin.visible) this.showWaiting(true);
    this.showDice();
    // Until the server has sent the state, only the dice can be shown.
    if (!info) return;
    const { freeNum, cycle, score, nowPos, count } = info;
    const target = board().getCurrentScore(cycle)?.score ?? 0;
    this.gBtnThrow.textId = freeNum ? TEXT_FREE_THROW : TEXT_THROW;
    this.gBtnThrow.isFree = this.gBtnThrow.marked = freeNum > 0;
    this.gTxtCount.htmlText = text(TEXT_THROWN, count);
    this.gTxtFree.htmlText = text(TEXT_FREE_LEFT, freeNum);
    this.gTxtCycle.htmlText = text(TEXT_CYCLE, `${cycle}/${board().getCycle()}`);
    this.gTxtScore.text = `${score}/${target}`;
    this.gScoreBar.maximum = target;
    this.gScoreBar.value = score;
    this.placeMan(nowPos);
    this.showAwards();
  }

  private showAwards(): void {
    const info = board().getMonoployInfo();
    if (!info) return;
    this.showSquares(info);
    this.showStages(info);
  }

  /** Shows the button in the middle of the board, or the rolling dice in its place. */
  private showWaiting(isWaiting: boolean): void {
    stopTweens(this.gImgSpin);
    this.gGroupCenter.visible = isWaiting;
    // Both pictures are hidden whatever the argument is. After passing false, the caller shows the
    // one it needs: `throwDice` the rolling dice, `walk` the face with the number.
    this.gImgSpin.visible = false;
    this.gImgFace.visible = false;
  }

  private showDice(): void {
    const tid = board().getItemId();
    // The id is 0 until the configuration has arrived.
    if (!tid) return;
    this.gImgDice.loadByURL(iconUrlOf(tid));
    this.gTxtDice.text = `${BagManager.getInstance().getPropCountByTid(tid)}`;
  }

  private placeMan(square: number): void {
    const { x, y } = squarePlace(square);
    // A walk still under way would otherwise carry the figure off again.
    stopTweens(this.gImgMan);
    this.gImgMan.position.set(x + FIGURE.x, y + FIGURE.y);
    this.gOldSquare = square;
  }

  private showSquares({ doublePosList }: MonoployInfo): void {
    // `newlyDoubled` marks its result as announced, so it mustn't be asked while the award window
    // is open. When that window closes, the manager's event calls `showAwards` again, and the
    // doubling is shown then.
    const news = board().isCelebrating ? undefined : this.newlyDoubled(doublePosList);
    for (const [at, square] of board().getPosInfo().entries()) {
      // Items are made on the first pass and reused by their index afterwards.
      const item = (this.gSquares.children[at] as MonoployGridItem) ?? this.gSquares.addChild(new MonoployGridItem());
      const { x, y } = squarePlace(square.pos);
      item.position.set(x + SQUARE.x, y + SQUARE.y);
      if (square.pos === news) {
        // This has to come before `setData`, which reads the flag, starts the pulse and clears the
        // flag.
        item.showBigImg();
        this.showStar(item);
      }
      item.setData(square, doublePosList.includes(square.pos));
    }
  }

  /** Returns the next square whose doubling hasn't been announced. Each is announced once while the page exists. */
  private newlyDoubled(doubled: readonly number[]): number | undefined {
    // If the first look finds [3], it returns 3; a later [3, 8] returns 8, and the same list after
    // that returns undefined. An empty list leaves nothing announced, so the next call still
    // counts as the first look.
    const isFirstLook = !this.gAnnounced.length;
    if (isFirstLook) this.gAnnounced = doubled.slice(0, 1);
    const next = doubled.find((square) => !this.gAnnounced.includes(square));
    if (next !== undefined) this.gAnnounced = [...this.gAnnounced, next];
    return next ?? (isFirstLook ? doubled[0] : undefined);
  }

  private showStar(item: MonoployGridItem): void {
    const to = { x: item.x, y: item.y + this.gSquares.y };
    const from = { x: this.gImgFace.x, y: this.gImgFace.y };
    this.gStar?.reset();
    this.gStar = Effect.createEffect(EFFECT_STAR);
    this.gStar.needPlay = true;
    this.gStar.showEffect(to.x, to.y, this, -1, () => {
      this.gStar = null;
      MoveMotionUtil.trailingMotion(from, to, this, () => {}, this, TRAIL_TIME);
    });
  }

  private showStages({ count }: MonoployInfo): void {
    const stages = board().getStageConfVoList();
    // If no stage has this id, `big` is undefined, the filter keeps all stages and the button
    // stays as it is.
    const big = stages.find(({ id }) => id === BIG_BOX);
    this.gStages.show(
      stages
        .filter((stage) => stage !== big)
        .map(({ id, needCount, awardList, state }) => ({ id, need: needCount, awards: awardList, state })),
      count,
    );
    if (big) this.showBigBox(big);
  }

  private showBigBox({ state, needCount }: MonoployStage): void {
    this.gBigBox.source = state === ClaimState.TAKEN ? BIG_BOX_LOOKS.open : BIG_BOX_LOOKS.closed;
    this.gBigBox.marked = state === ClaimState.READY;
    this.gTxtBigBox.htmlText = text(TEXT_BIG_BOX, needCount);
  }

  private openBox(id: number): void {
    this.appDispatcher(EventName.OPEN_MONOPLOY_STAGE_AWARD_PANEL, id);
  }

  private throwDice(): void {
    const held = BagManager.getInstance().getPropCountByTid(board().getItemId());
    // A throw during a walk would start a second roll before the first award has been shown.
    if (board().isWalking) return;
    // A free throw needs no dice. Without any state from the server, there is no free throw
    // either.
    if (!held && !board().getMonoployInfo()?.freeNum) {
      Message.say(TEXT_NO_DICE);
      return;
    }
    // The request is sent later from a tween, outside the tap that caused it. The tap's decision
    // is therefore kept here and handed to `runAs`.
    const decision = currentDecision();
    this.showWaiting(false);
    this.gImgSpin.visible = true;
    this.gImgSpin.angle = 0;
    // The dice rolls until the server has told the number.
    tween(this.gImgSpin, { loop: true }).to({ angle: SPIN.angle }, SPIN.time);
    // This second tween runs beside the loop, as it doesn't ask to replace it. `showWaiting` stops
    // both.
    tween(this.gImgSpin)
      .wait(SPIN.askAfter)
      .call(() => runAs(decision, () => this.askForThrow()));
  }

  private askForThrow(): void {
    attempt(EventName.REQUEST_MONOPLOY_DO)
      .until(M_AA_MONOPLOY_LOTTERY)
      .failed(() => {
        // This has to come first: it hides the rolling dice, and as long as that is visible,
        // `updateView` leaves the button alone.
        this.showWaiting(true);
        this.updateView();
      });
  }

  private walk(steps: number): void {
    this.showWaiting(false);
    this.gImgFace.source = `monoploy_json.monoploy_${steps}_png`;
    this.gImgFace.visible = true;
    // The moves are queued square by square, so that the figure follows the ring and doesn't cut
    // corners. Three steps from square 6 lead through 7, the corner, and 8 to 9.
    const way = tween(this.gImgMan, { replace: true });
    for (let step = 1; step <= steps; step++) {
      const { x, y } = squarePlace(squareAfter(this.gOldSquare, step));
      way.to({ x: x + FIGURE.x, y: y + FIGURE.y }, STEP_TIME);
    }
    // Set while the figure is still on its way. `placeMan` sets it again from the server's state
    // after the walk.
    this.gOldSquare = squareAfter(this.gOldSquare, steps);
  }

  private goToStore(): void {
    // An id of -1 means that the store isn't running at present.
    const isOpen = OperateActivityManager.getInstance().getActivityIdByType(LIMIT_TIME_STORE) !== -1;
    if (isOpen) this.appDispatcher(EventName.SELECT_DEFAULT_OR_NEWYEAR_PANEL, LIMIT_TIME_STORE);
    else Message.say(TEXT_NO_STORE);
  }
}
