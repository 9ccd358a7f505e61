/*
 * Holds the state of pet recruiting: counters, stage rewards, wish item and config rows. Recruit
 * and info messages pass through `setCounters`, which also replaces the stage list. Tickets, the
 * free turn and claimable rewards are computed on each read from the bag, the clock and the
 * stages, so they are never stored here.
 */
import { ClaimState, claimStateOf } from '#activity/shared/ClaimState';
import { ConfigTable } from '#core/config/ConfigTable';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { BagManager } from '#items/bag/BagManager';
import type { Cost } from '#ui/cost/price';
import type { OddsRow } from '../../party/odds';
import { PetGardenCfgVo, PetRecruitPreviewVo } from '../configs';
import {
  type M_PET_RECRUIT,
  type M_PET_RECRUIT_INFO,
  type PetRecruitStageMsgVo,
  RecruitStageStatus,
} from '../messages';

const { AHEAD, CLAIMABLE, CLAIMED } = RecruitStageStatus;

class PetRecruitStageVo {
  id = 0;
  /** The number of today's recruits that the reward needs. */
  condition = 0;
  status: ClaimState = ClaimState.LOCKED;
  rewardList: readonly Cost[] = [];

  setData({ id, condition, status, rewardList }: PetRecruitStageMsgVo): this {
    this.id = id.value;
    this.condition = condition.value;
    this.status = claimStateOf(status.value, [AHEAD, CLAIMABLE, CLAIMED]);
    this.rewardList = rewardList;
    return this;
  }
}

export class PetRecruitManager extends Manager {
  readonly garden = new ConfigTable(PetGardenCfgVo);
  /**
   * `parsePreview` empties and refills this same array, so whoever holds it sees the new rows.
   */
  readonly previewVoList: PetRecruitPreviewVo[] = this.kept([]);
  wishItemId = 0;
  todayTimes = 0;
  goldTimes = 0;
  /** The server's second from which a recruit is free. */
  freeTime = 0;
  stageVoList: PetRecruitStageVo[] = [];

  get config(): PetGardenCfgVo {
    // Row 1 supplies the whole config. While it isn't there, callers get a default object and can
    // read its fields without a null check.
    return this.garden.get(1) ?? new PetGardenCfgVo();
  }

  get tickets(): number {
    return BagManager.getInstance().getPropCountByTid(this.config.costItemId);
  }

  get isFree(): boolean {
    // The boundary counts as free: with `freeTime` 500, a client time of 499 is too early and 500
    // is enough.
    return this.freeTime <= GameManager.getInstance().clientTime;
  }

  get hasStageReward(): boolean {
    return this.stageVoList.some(({ status }) => status === ClaimState.READY);
  }

  parsePreview(rows: Readonly<Record<string, OddsRow>>): void {
    this.previewVoList.length = 0;
    for (const [id, row] of Object.entries(rows)) this.previewVoList.push(new PetRecruitPreviewVo(Number(id), row));
  }

  /**
   * Both messages carry these four fields. The wish item isn't among them and keeps its value.
   */
  setCounters({ todayTimes, goldTimes, freeTime, stageInfoList }: M_PET_RECRUIT | M_PET_RECRUIT_INFO): void {
    this.todayTimes = todayTimes.value;
    this.goldTimes = goldTimes.value;
    this.freeTime = freeTime;
    this.setStages(stageInfoList);
  }

  setStages(stages: readonly PetRecruitStageMsgVo[]): void {
    // New objects are made at each update, so a stage taken from the old list no longer changes.
    this.stageVoList = stages.map((stage) => new PetRecruitStageVo().setData(stage));
  }

  /** The first reward that the player hasn't claimed; if he has claimed all, the last one. */
  getNextStageVo(): PetRecruitStageVo {
    // Relies on the order in which the server lists the stages. With statuses TAKEN, READY, LOCKED
    // the second stage is returned; with an empty list, a blank one whose condition is 0.
    const stages = this.stageVoList;
    return (
      stages.find(({ status }) => status !== ClaimState.TAKEN) ?? stages[stages.length - 1] ?? new PetRecruitStageVo()
    );
  }

  getStageRewardFinishCount(): number {
    return this.getNextStageVo().condition;
  }

  checkPetRecruitBubble(): boolean {
    return this.isFree || this.hasStageReward;
  }
}
