/*
 * Keeps the client's picture of the trial: the run, the viewed floor with its enemies, the trial
 * copies of heroes and the floor awards. The setData methods unwrap the wire numbers of a message
 * and return the object itself, so that creating and filling can be one expression. Costs and
 * sweep conditions are worked out on reading, from these fields and the system parameters.
 */
import { ClaimState, claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { listParam, param } from '#core/config/param';
import type { HeroVo } from '#hero/own/HeroVo';
import { ComEmbattleHeroVo } from '#hero/team/challenge/ComEmbattleHeroVo';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { TrialParam } from './constants';
import type { HeroTrialFloorAwardMsgVo, M_TRIAL_DATA, M_TRIAL_SWEEP, M_TRIAL_VIEW } from './messages';

type Items = readonly { readonly tid: number; readonly count: number }[];

export interface TrialFloorBaseVo {
  readonly floorId: number;
  readonly fight: number;
}

export class HeroTrialVo {
  /** The floor that comes next. */
  curFloorId = 0;
  maxPassFloorId = 0;
  leftReset = 0;
  /** Whether this run was swept. */
  isSweep = false;
  /** The floors, the highest first. */
  floorList: readonly TrialFloorBaseVo[] = [];
  /**
   * Filled by setSweepData; setData leaves it as it is.
   */
  sweepAwardArray: Items = [];

  setData({ curFloorId, maxPassFloorId, leftReset, isSweep, floorList }: M_TRIAL_DATA): this {
    this.curFloorId = curFloorId.value;
    this.maxPassFloorId = maxPassFloorId.value;
    this.leftReset = leftReset.value;
    this.isSweep = isSweep.value === 1;
    // map makes a new array, so the sorting in place doesn't reorder the message's own list.
    this.floorList = floorList
      .map(({ floorId, fight }) => ({ floorId: floorId.value, fight }))
      .sort((a, b) => b.floorId - a.floorId);
    return this;
  }

  /**
   * A sweep changes the next floor, the mark and the awards. maxPassFloorId, leftReset and
   * floorList keep their values from the last setData.
   */
  setSweepData({ curFloorId, isSweep, awardList }: M_TRIAL_SWEEP): void {
    this.curFloorId = curFloorId.value;
    this.isSweep = isSweep.value === 1;
    this.sweepAwardArray = awardList;
  }

  get maxFloorId(): number {
    // The count equals the highest number only while the floors run from 1 without gaps.
    return this.floorList.length;
  }

  get resetUseCount(): number {
    // With 3 resets allowed and 1 left, 2 are used. If more are left than the parameter allows,
    // the result is 0, not negative.
    return Math.max(0, param(TrialParam.RESETS) - this.leftReset);
  }

  get resetCostCount(): number {
    const costs = listParam(TrialParam.RESET_COSTS);
    // Once the list runs out, its last cost applies: with costs of 0, 50 and 100, the fifth reset
    // has index 4, cut to 2, and costs 100. An empty list gives index -1, hence undefined, hence
    // 0.
    return costs[Math.min(this.resetUseCount, costs.length - 1)] ?? 0;
  }

  get isFloorIdxEnough(): boolean {
    return this.maxPassFloorId >= param(TrialParam.SWEEP_FLOOR);
  }

  get isLevelEnough(): boolean {
    return cityLevel() >= param(TrialParam.SWEEP_LEVEL);
  }

  get isVipLvEnough(): boolean {
    return RoleManager.selfPlayerVo.vipLevel >= param(TrialParam.SWEEP_VIP);
  }
}

export class TrialFloorHeroVo extends ComEmbattleHeroVo {
  get isFallen(): boolean {
    return this.leftBingli <= 0;
  }

  /**
   * Follows changes of the real hero. If his troops were full, they stay full. Losses stay too, and a fallen hero stays
   * fallen.
   */
  override parseTrialMyHeroData(hero: HeroVo, refill = false): void {
    // Both values are read before the base class overwrites them.
    const { leftBingli, trialTotalHp } = this;
    super.parseTrialMyHeroData(hero, true);
    // With 300 of 1000 and a new total of 1200, 300 remain; with a new total of 200, they are cut
    // to 200. With 1000 of 1000 the condition fails, and the result of the base class stands. A
    // refill skips this step too.
    if (!refill && leftBingli < trialTotalHp) this.leftBingli = Math.min(leftBingli, this.trialTotalHp);
  }
}

export class HeroTrialFloorVo {
  floorId = 0;
  heroList: readonly TrialFloorHeroVo[] = [];
  rewards: Items = [];

  setData({ floorId, heroList, rewards }: M_TRIAL_VIEW): this {
    this.floorId = floorId.value;
    this.rewards = rewards;
    this.heroList = heroList.map(({ heroId, totalHp, curHp, level, fight }) => {
      const enemy = new TrialFloorHeroVo();
      enemy.updateNpcHeroVo({ heroId, totalHp, curHp, fight, level: level.value });
      return enemy;
    });
    return this;
  }
}

export class HeroTrialFloorAwardVo {
  awardId = 0;
  state: ClaimState = ClaimState.LOCKED;

  setData({ id, state: { value } }: HeroTrialFloorAwardMsgVo): this {
    const { LOCKED, READY, TAKEN } = ClaimState;
    this.awardId = id.value;
    // The order of the list matters: it matches the wire's 1, 2 and 3.
    this.state = claimStateOf(value, [LOCKED, READY, TAKEN]);
    return this;
  }

  get sortIndex(): number {
    return claimOrder(this.state);
  }
}
