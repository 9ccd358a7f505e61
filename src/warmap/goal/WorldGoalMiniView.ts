/*
 * Draws a small banner with the current goal's picture, title and state. Goal updates reach it
 * through `setData`, which its container calls, while it listens for the boss's health itself.
 * Both ways end in `updateStates`, which reads the numbers from `WorldGoalManager`. Without a goal
 * row the banner falls back to its final pictures, and a tap then leads on to the next area if all
 * goals are complete.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { Label } from '#ui/text/Label';
import { WORLDGOAL_TYPE, type WorldGoalRow } from './constants';
import { TEXT_PROGRESS } from './texts';
import { WorldGoalController } from './WorldGoalController';
import { WorldGoalManager } from './WorldGoalManager';

const TEXT_COMPLETE = 1000045;
const EFFECT_GLEAM = 4115;
export const FINAL_BANNER = 'worldGoal_miniBanner_4';
const FINAL_TITLE = 'worldGoal_miniTitle_4';
const TITLE_Y = { aboveProgress: 6, alone: 20 };

const goals = () => WorldGoalManager.getInstance();

/** The banner of the current goal. */
export class WorldGoalMiniView extends BaseContainer {
  gImgBg: Image;
  gImgTitle: Image;
  gTxtTips: Label;
  gBar: ProgressBar;
  private readonly gleam = new LoopingEffect(EFFECT_GLEAM, (effect) => {
    effect.showEffect(95, 37, this);
    effect.scale.set(1.3);
  });
  private goal: WorldGoalRow | null = null;

  constructor() {
    super('skins.worldGoalMiniViewSkin');
    this.onTap(this, () => {
      if (goals().getWorldGoalhasFinish()) this.appDispatcher(EventName.WORLDGOAL_GO_VIEW_SHOW);
      else WorldGoalController.getInstance().showWorldGoalDetailView();
    });
  }

  /**
   * An id without a row, such as the one after the last goal, gives null and so the final banner.
   */
  setData(goalId = 0): void {
    const goal = goals().getGoalDataById(goalId);
    // Compared before the new goal is stored. The container calls `setData` on each goal update,
    // and without this comparison each call during a boss goal would send another request.
    if (goal?.type === WORLDGOAL_TYPE.WORLD_BOSS && goal !== this.goal)
      WorldGoalController.getInstance().sendGetBossInfoCMD();
    this.goal = goal;
    this.gImgBg.source = UrlManager.getWorldGoalMiniImageUrl(goal?.mini_image ?? FINAL_BANNER);
    this.gImgTitle.source = UrlManager.getWorldGoalMiniImageUrl(goal?.mini_des ?? FINAL_TITLE);
    this.updateStates();
  }

  override active(): void {
    super.active();
    this.listen(EventName.WORLDGOAL_BOSS_UPDATE, this.updateStates);
  }

  override deActive(): void {
    super.deActive();
    this.gleam.shown = false;
    // Other players fight the boss too. Without a stored goal, `setData` asks for his health again when the banner is
    // next shown.
    this.goal = null;
  }

  private updateStates(): void {
    const { goal } = this;
    const { isClaimable, goalProgress, goalTotalProgress, bossLeftHp, bossTotalHp } = goals();
    // A goal of the type `OPEN_DAY` shows a fixed (0/1) instead of the server's numbers. Another
    // goal at 30 of 100 shows (30/100).
    const progress = goal?.type === WORLDGOAL_TYPE.OPEN_DAY ? '(0/1)' : `(${goalProgress}/${goalTotalProgress})`;
    // Without a goal there is no line below the title, so it moves down from 6 to 20.
    this.gImgTitle.y = goal ? TITLE_Y.aboveProgress : TITLE_Y.alone;
    // The bar gives way to the text once the boss goal can be claimed, so that the completion is
    // readable. For example, an open boss goal shows the bar alone, and a claimable one the text
    // alone.
    this.gBar.visible = goal?.type === WORLDGOAL_TYPE.WORLD_BOSS && !isClaimable;
    this.gBar.maximum = bossTotalHp;
    this.gBar.value = bossLeftHp;
    this.gTxtTips.visible = !!goal && !this.gBar.visible;
    this.gTxtTips.htmlText = LanguageUtil.getLanguage(isClaimable ? TEXT_COMPLETE : TEXT_PROGRESS, progress);
    // The goal is checked too, because a claimable state alone would make the final banner gleam.
    this.gleam.shown = !!goal && isClaimable;
  }
}
