/*
 * Shows the player how the invasion stands: the time left, the stage in progress, score, rank and
 * waves, with buttons that open the related windows through events. The panel keeps no copy of the
 * numbers; each refresh reads them anew from the shared manager. Three events lead to the same
 * full refresh, which first stops the running countdowns, then writes fixed texts, and last starts
 * a countdown over one of them if a stage is in progress.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { PropShopType } from '#core/const/PropShopType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { greenTime } from '../activity/timeTexts';
import { PARAM_WAVES } from './messages';
import { NanbanInvasionManager } from './NanbanInvasionManager';

const { getLanguage } = LanguageUtil;
const TITLE = 7622002;
const HELP = 1007;
const TEXT_BEGINS_IN = 65731;
const TEXT_ENDS_IN = 1020123;
const TEXT_CLOSED = 1020121;
const TEXT_NOT_BEGUN = 1020122;
const TEXT_WAVES_LATER = 32704;
const TEXT_STAGE_OVER = 32705;
const TEXT_NEXT_WAVE = 32718;
const TEXT_ALL_HELD = 1020124;
const TEXT_FALLEN = 1020125;
const TEXT_CAMPS_LEAVE = 7622001;
const TEXT_UNRANKED = 14111;
/**
 * The order is score, rank, waves, as `updateInfo` unpacks it; `PAST_TEXTS` must keep the same
 * order.
 */
const RUNNING_TEXTS = [1020126, 1020127, 1020128];
const PAST_TEXTS = [1020129, 1020130, 1020131];

export class NanbanInvasionPanel extends PopPanel {
  gTxtTime: Label;
  gTxtStage1: Label;
  gTxtStage2: Label;
  gImgNow1: Image;
  gImgNow2: Image;
  gTxtScore: Label;
  gTxtRank: Label;
  gTxtWave: Label;
  gBtnRank: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnScoreShop: SimpleButton;
  gBtnTokenShop: SimpleButton;
  gBtnRules: SimpleButton;
  private readonly manager = NanbanInvasionManager.getInstance();

  constructor() {
    super('skins.nanbanInvasionPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_NANBAN_INVASION_RANK_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_NANBAN_INVASION_AWARD_PANEL));
    // Both shop buttons send the same event; only the `PropShopType` in it tells the two pages
    // apart.
    this.onTap(this.gBtnScoreShop, () =>
      this.appDispatcher(EventName.OPEN_NANBAN_SHOP_PANEL, PropShopType.NANBAN_SCORE),
    );
    this.onTap(this.gBtnTokenShop, () =>
      this.appDispatcher(EventName.OPEN_NANBAN_SHOP_PANEL, PropShopType.NANBAN_TOKEN),
    );
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    for (const event of [
      EventName.UPDATE_NANBAN_INVASION_DATA,
      EventName.NANBAN_INVASION_SCORE_AWARD_UPDATE,
      EventName.WAR_ACTIVITY_UPDATE,
    ]) {
      this.listen(event, this.refreshView);
    }
    // The events report only later changes, so the first filling has to be asked for here.
    this.refreshView();
  }

  refreshView(): void {
    const { manager } = this;
    const activity = manager.activityVo;
    // A countdown from the last refresh would go on writing over the fixed texts set below. All
    // three labels are cleared, since the stage may have changed and a different label may count
    // now.
    for (const label of [this.gTxtTime, this.gTxtStage1, this.gTxtStage2]) stopCountDown(label);
    this.gBtnAward.marked = manager.checkHasScoreAward();
    this.updateActTime();
    this.updateInfo();
    // Without an activity, `isStart` is undefined and both marks are hidden. The manager's stage
    // counts only while the activity runs.
    this.gImgNow1.visible = !!activity?.isStart && manager.isInStageOne();
    this.gImgNow2.visible = !!activity?.isStart && manager.isInStageTwo();
    // These are the texts for the times outside a running stage. Without an activity, `isEnd` is
    // undefined, so the labels read as before the start. A running stage replaces them below.
    this.gTxtStage1.htmlText = getLanguage(activity?.isEnd ? TEXT_STAGE_OVER : TEXT_NOT_BEGUN);
    this.gTxtStage2.htmlText = getLanguage(activity?.isEnd ? TEXT_STAGE_OVER : TEXT_WAVES_LATER);
    // Stage one counts down to the start of stage two in its own label, while the second label
    // keeps `TEXT_WAVES_LATER`.
    if (this.gImgNow1.visible) this.startTimer(manager.stageTwoStartTime, this.gTxtStage1, TEXT_CAMPS_LEAVE);
    else if (this.gImgNow2.visible) this.refreshStageTwo();
  }

  private updateActTime(): void {
    const { manager } = this;
    const activity = manager.activityVo;
    if (!activity || !manager.isOpenNanbanInvasion()) this.gTxtTime.htmlText = getLanguage(TEXT_CLOSED);
    else {
      const [text, end] = activity.isReady ? [TEXT_BEGINS_IN, manager.startTime] : [TEXT_ENDS_IN, activity.endTime];
      countDown(this.gTxtTime, end, (left) => getLanguage(text) + greenTime(left));
    }
  }

  private updateInfo(): void {
    const { activityVo, score, myRank, myWave } = this.manager;
    const [scoreText, rankText, waveText] = activityVo?.isStart ? RUNNING_TEXTS : PAST_TEXTS;
    this.gTxtScore.text = getLanguage(scoreText) + score;
    // A rank of 0 means none and gives the text for unranked players; a rank of 12 is shown as 12.
    this.gTxtRank.text = getLanguage(rankText) + (myRank || getLanguage(TEXT_UNRANKED));
    this.gTxtWave.text = getLanguage(waveText, myWave);
  }

  private refreshStageTwo(): void {
    const { myWave, myFailWave, nextAttackTime } = this.manager;
    this.gTxtStage1.htmlText = getLanguage(TEXT_STAGE_OVER);
    // The order matters: a player who has beaten enough waves is told so even if others have
    // beaten him. A `nextAttackTime` of 0 starts no countdown and leaves the label empty.
    if (myWave >= param(PARAM_WAVES)) this.gTxtStage2.htmlText = getLanguage(TEXT_ALL_HELD);
    else if (myFailWave > 0) this.gTxtStage2.htmlText = getLanguage(TEXT_FALLEN);
    else if (nextAttackTime) this.startTimer(nextAttackTime, this.gTxtStage2, TEXT_NEXT_WAVE);
    else this.gTxtStage2.htmlText = '';
  }

  /**
   * Here the time is put into the text as its parameter, whereas `updateActTime` appends it to the
   * text.
   */
  private startTimer(end: number, label: Label, textId: number): void {
    countDown(label, end, (left) => getLanguage(textId, greenTime(left)));
  }
}
