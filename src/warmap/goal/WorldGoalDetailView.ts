/*
 * Presents the current world goal and lets one button claim its award, buy a boss attack or lead
 * to the goal's place. Opening the window draws the stored state at once and asks for the boss's
 * health, whose answer triggers another update. `updateStates` runs on each goal or boss event and
 * calls `updateView` when the goal itself has changed. The button's look and its tap handler work
 * out the same three cases separately, so they have to agree.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WORLDGOAL_TYPE, type WorldGoalRow } from './constants';
import { mayBuyAttack, offerAttack, pursue } from './pursue';
import { TEXT_PROGRESS } from './texts';
import { WorldGoalController } from './WorldGoalController';
import { WorldGoalManager } from './WorldGoalManager';

const { getLanguage } = LanguageUtil;
const TEXT_ATTACKS = 9028;
const TEXT_CLAIM = 1000022;
const TEXT_BUY = 1000326;
const TEXT_GO = 1000560;
const EFFECT_GLEAM = 4115;

const goals = () => WorldGoalManager.getInstance();

/** Shows the current world goal, with a button that leads to the place where the player can work on it. */
export class WorldGoalDetailView extends PopPanel {
  gImgTitleName: Image;
  gImgGoal: Image;
  gImgDouble: Image;
  gTxtDes: Label;
  gTxtTips: Label;
  gAwards: PropRow;
  gTxtProgress: Label;
  gGroupBoss: Group;
  gBar: ProgressBar;
  gTxtAttacks: Label;
  gBtnGo: SimpleButton;
  private readonly gleam = new LoopingEffect(EFFECT_GLEAM, (effect) => effect.showEffect(64, 26, this.gBtnGo));
  private shownId = 0;

  constructor() {
    super('skins.worldGoalDetailViewSkin', Frame.DIALOG);
    this.onTap(this.gBtnGo, this.onGoHandler);
  }

  override active(): void {
    super.active();
    for (const event of [EventName.WORLDGOAL_BOSS_UPDATE, EventName.WORLDGOAL_TASK_UPDATE]) {
      this.listen(event, this.updateStates);
    }
    // The current goal's id is 0 until the server has sent it, so 0 would look like a goal already
    // shown. With -1 the first update fills in the pictures and texts.
    this.shownId = -1;
    this.updateStates();
    WorldGoalController.getInstance().sendGetBossInfoCMD();
  }

  override deActive(): void {
    super.deActive();
    // The gleam loops, so it has to be stopped when the window goes.
    this.gleam.shown = false;
  }

  private updateView(goal: WorldGoalRow | null): void {
    this.shownId = goals().goalTargetId;
    this.gImgTitleName.source = goal && UrlManager.getWorldGoalTipImageUrl(goal.big_des);
    this.gImgGoal.source = goal && UrlManager.getWorldGoalImageUrl(goal.big_image);
    this.gTxtDes.htmlText = goal?.des ?? '';
    this.gTxtTips.htmlText = goal?.tips ?? '';
    // Shows the single amounts even if the award is doubled, which the separate `gImgDouble`
    // picture tells. An award of 5 is listed as 5 here, and claiming it then announces 10.
    this.gAwards.show(goals().awardsOf());
  }

  private updateStates(): void {
    const { currentGoal: goal, isClaimable, bossLeftTimes } = goals();
    const state = goals();
    // Pictures, texts and awards depend on the goal's row alone, so a change of progress or health
    // doesn't reload them.
    if (this.shownId !== goals().goalTargetId) this.updateView(goal);
    const isBoss = goal?.type === WORLDGOAL_TYPE.WORLD_BOSS;
    // A claimable award takes precedence over buying. For a boss goal with 0 attacks left, the
    // button offers a purchase while the goal is open, but claims once it is complete.
    const offersAttack = isBoss && !isClaimable && bossLeftTimes <= 0;
    this.gImgDouble.visible = goals().paysDouble;
    this.gGroupBoss.visible = isBoss;
    this.gBar.maximum = state.bossTotalHp;
    this.gBar.value = state.bossLeftHp;
    this.gTxtAttacks.htmlText = getLanguage(TEXT_ATTACKS, bossLeftTimes);
    // A boss goal has its health bar and attack count in place of the progress text.
    this.gTxtProgress.visible = !!goal && !isBoss;
    this.gTxtProgress.htmlText = getLanguage(TEXT_PROGRESS, `(${state.goalProgress}/${state.goalTotalProgress})`);
    this.gBtnGo.source =
      isClaimable || offersAttack ? 'skin_button_json.skin_button_15_png' : 'skin_button_json.skin_button_14_png';
    if (isClaimable) this.gBtnGo.textId = TEXT_CLAIM;
    else this.gBtnGo.textId = offersAttack ? TEXT_BUY : TEXT_GO;
    // The purchase is the one case in which the button can be disabled; claiming and going don't
    // depend on `mayBuyAttack`.
    this.gBtnGo.enabled = !offersAttack || mayBuyAttack();
    this.gleam.shown = isClaimable;
  }

  private onGoHandler(): void {
    const { currentGoal: goal, isClaimable, bossLeftTimes } = goals();
    // The same condition as `offersAttack` in `updateStates`. If one changes without the other,
    // the button does something else than its label says. The window stays open here, so the
    // bought attack shows up in it.
    if (!isClaimable && goal?.type === WORLDGOAL_TYPE.WORLD_BOSS && bossLeftTimes <= 0) {
      offerAttack();
      return;
    }
    // Closed before the claim or the way to the goal starts, so that this window doesn't cover
    // what comes next.
    this.close();
    if (goal && isClaimable) WorldGoalController.getInstance().sendGetAwardCMD(goal.id);
    else if (goal) pursue(goal);
  }
}
