import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { RoleManager } from '#player/role/RoleManager';
import { WorldGoalRow, WorldGoalState } from './constants';
import type {
  M_WORLD_GOAL_BATTLE_RESULT,
  M_WORLD_GOAL_BOSS_INFO,
  M_WORLD_GOAL_MY_INFO,
  M_WORLD_GOAL_UPDATE,
  WorldGoalHeroExpRewardMsgVo,
} from './messages';

/** The system parameter with the id of the goal that opens the provinces. */
const PARAM_PROVINCE_GOAL = 502;

/** The goals that the whole server pursues, one after the other. */
export class WorldGoalManager extends Manager {
  readonly goals = new ConfigTable(WorldGoalRow, 'id');
  /** The current goal's id. 0 until the server has sent it, and higher than any row's once all goals are complete. */
  goalTargetId = 0;
  goalProgress = 0;
  goalTotalProgress = 0;
  /** One of `WorldGoalState`. */
  goalStates = 0;
  finishCampId = 0;
  /** 1 while nobody may enter the provinces. */
  goalAreaStatus = 0;
  bossLeftTimes = 0;
  bossBuyTimes = 0;
  bossLeftHp = 0;
  bossTotalHp = 0;
  /** Whether the player hasn't seen the current goal yet. */
  hasNewGoal = false;
  isBossFightShowBack = false;
  worldGoalResultHeroList: readonly WorldGoalHeroExpRewardMsgVo[] = [];
  worldGoalResultItemList: readonly PropBaseMsgVo[] = [];

  get currentGoal(): WorldGoalRow | null {
    return this.getGoalDataById(this.goalTargetId);
  }

  get isClaimable(): boolean {
    return this.goalStates === WorldGoalState.CLAIMABLE;
  }

  get paysDouble(): boolean {
    const isOurs = this.finishCampId !== 0 && this.finishCampId === RoleManager.selfPlayerVo.campid;
    return isOurs && this.getGoalIsDoublePrizeById(this.goalTargetId);
  }

  get isProvinceGoalFinished(): boolean {
    return this.getCurTargetIsFinish(param(PARAM_PROVINCE_GOAL)) > 0;
  }

  getGoalDataById(id: number): WorldGoalRow | null {
    return this.goals.get(id);
  }

  getGoalIsDoublePrizeById(id: number): boolean {
    return this.getGoalDataById(id)?.double_prize === 1;
  }

  getWorldGoalhasFinish(): boolean {
    return this.goalTargetId > 0 && this.goals.all().every(({ id }) => id < this.goalTargetId);
  }

  /** 1 if the goal is complete, else 0. */
  getCurTargetIsFinish(id: number): number {
    return Number(id < this.goalTargetId || (id === this.goalTargetId && this.isClaimable));
  }

  /** The configured awards of the current goal, multiplied by `times`. */
  awardsOf(times = 1): { tid: number; count: number }[] {
    return this.currentGoal?.award.map(({ tid, num }) => ({ tid: Number(tid), count: times * Number(num) })) ?? [];
  }

  setInfo(info: M_WORLD_GOAL_MY_INFO): void {
    this.bossLeftTimes = info.bossLeftTimes.value;
    this.bossBuyTimes = info.bossBuyTimes.value;
    this.goalAreaStatus = info.goalAreaStatus.value;
    this.setGoal(info);
  }

  setGoal({ targetId, progress, totalProgress, states, finishCampId }: M_WORLD_GOAL_UPDATE): void {
    if (this.goalTargetId && targetId.value !== this.goalTargetId) this.hasNewGoal = true;
    this.goalTargetId = targetId.value;
    this.goalProgress = progress;
    this.goalTotalProgress = totalProgress;
    this.goalStates = states.value;
    this.finishCampId = finishCampId.value;
    GameDispatcher.send(EventName.WORLDGOAL_TASK_UPDATE);
  }

  setBoss({ leftHp, totalHp }: M_WORLD_GOAL_BOSS_INFO): void {
    this.bossLeftHp = leftHp;
    this.bossTotalHp = totalHp;
    GameDispatcher.send(EventName.WORLDGOAL_BOSS_UPDATE);
  }

  setResult({ heroList, itemList }: M_WORLD_GOAL_BATTLE_RESULT): void {
    this.worldGoalResultHeroList = heroList;
    this.worldGoalResultItemList = itemList;
    this.dispatchEventWith(EventName.WORLDGOAL_RESULT_UPDATE);
  }

  /**
   * A replay that was cut off leaves `isBossFightShowBack` set. Then the result of the next fight wouldn't be asked
   * for.
   */
  forgetFight(): void {
    this.isBossFightShowBack = false;
    this.worldGoalResultHeroList = [];
    this.worldGoalResultItemList = [];
  }
}
