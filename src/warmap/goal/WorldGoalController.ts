/*
 * Connects the world goals to the server. Incoming messages go straight to `WorldGoalManager`,
 * which stores them and announces the change, while events and direct calls from the windows
 * become requests here. A request that changes something is tied to the message or event that
 * proves its success. A boss fight runs from `attack`, which drops the old result, to
 * `showWorldGoalBossResult`, which asks for the new one and opens the window.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { askUntilCome } from '#core/wire/askUntilCome';
import { FightController } from '#fight/control/FightController';
import type { FightVo } from '#fight/data/FightVo';
import type { ResultView } from '#fight/data/fightModes';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from './messages';
import { WorldGoalManager } from './WorldGoalManager';

export class WorldGoalController extends Controller {
  private readonly goals = WorldGoalManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.TO_SEND_COM_BUY_TIME, ({ data }) => {
      // The event carries a type for what is being bought, so other purchases are ignored here.
      if (data.type === ComBuyTimesType.WORLDGOAL_BOSS) this.buyAttack();
    });
    this.addEventListener(EventName.SEND_WORLDGOAL_BOSS_BATTLE, ({ data }) => this.attack(data));
    this.addEventListener(EventName.SEND_WORLDGOAL_BATTLE_RESULT, () =>
      askUntilCome(wire.C_WORLD_GOAL_BATTLE_RESULT, wire.M_WORLD_GOAL_BATTLE_RESULT),
    );
  }

  override registerMsgHandler(): void {
    const { socket, goals } = this;
    socket.addMsgListener(wire.M_WORLD_GOAL_MY_INFO, goals.setInfo, goals);
    socket.addMsgListener(wire.M_WORLD_GOAL_UPDATE, goals.setGoal, goals);
    socket.addMsgListener(wire.M_WORLD_GOAL_BOSS_INFO, goals.setBoss, goals);
    socket.addMsgListener(wire.M_WORLD_GOAL_BATTLE_RESULT, goals.setResult, goals);
  }

  sendGetBossInfoCMD(): void {
    this.socket.request(wire.C_WORLD_GOAL_BOSS_INFO);
  }

  sendGetAwardCMD(targetId: number): void {
    const { goals } = this;
    // The awards are read before the request, since its answer makes the next goal the current one.
    const awards = goals.awardsOf(goals.paysDouble ? 2 : 1);
    // The claim counts as done once an update shows another goal, or the same goal no longer
    // claimable. An update that merely repeats the claimable state doesn't end the attempt.
    attempt(wire.C_WORLD_GOAL_AWARD, { targetId })
      .until(EventName.WORLDGOAL_TASK_UPDATE, () => goals.goalTargetId !== targetId || !goals.isClaimable)
      .done(() => GetRewardTipsPanel.show(awards));
  }

  showWorldGoalDetailView(): void {
    PopPanelManager.creatPanel('worldGoal.WorldGoalDetailView')?.open();
  }

  showWorldGoalBossResult(fight: FightVo): ResultView | null {
    // After a replay the manager still holds the fight's result, so there is nothing to ask for.
    // Otherwise the request goes out first and the window opens without waiting for the answer.
    if (!this.goals.isBossFightShowBack) this.dispatcherEvent(EventName.SEND_WORLDGOAL_BATTLE_RESULT);
    const view = PopPanelManager.creatPanel('fight.FightWorldGoalResultWinView');
    view?.showPanel(fight);
    return view;
  }

  private buyAttack(): void {
    // The count is read before the request so that the answer can be compared with it. With 2
    // bought so far, a message that still says 2 doesn't confirm the purchase, but one that says 3
    // does.
    const bought = this.goals.bossBuyTimes;
    attempt(wire.C_WORLD_GOAL_BUY_TIMES).until(
      wire.M_WORLD_GOAL_MY_INFO,
      ({ bossBuyTimes }) => bossBuyTimes.value > bought,
    );
  }

  private attack(embattleId: number): void {
    // Must come before the request, so that the result window can't show the heroes and items of
    // the previous fight.
    this.goals.forgetFight();
    FightController.getInstance().awaitFight(
      attempt(wire.C_WORLD_GOAL_BOSS_BATTLE, { embattleId }).until(M_CITY_ATTACK),
    );
  }
}
