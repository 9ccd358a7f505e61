import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { goodOf } from '#pay/recharge/goods';
import type { RechargeInfoVo } from '#pay/recharge/RechargeInfoVo';
import { rechargeType } from '#pay/recharge/rechargeType';
import { RoleManager } from '#player/role/RoleManager';
import { ClaimState } from '../shared/ClaimState';
import {
  LAST_STAGE,
  type M_AA_NEWYEAR_WISH_AWARD_SELECT,
  type M_AA_NEWYEAR_WISH_CFG,
  type M_AA_NEWYEAR_WISH_INFO,
  type NewYearWishStageCfg,
  type NewYearWishStageMsgVo,
} from './messages';

const CLAIMED = 1;

class NewYearWishStageCfgVo {
  readonly id: number;
  readonly score: number;
  readonly desc: string;
  /** Empty if the player chooses an award from `selectAwardList`. */
  readonly awardList: readonly PropBaseMsgVo[];
  readonly selectAwardList: readonly PropBaseMsgVo[];

  constructor({ id, score, desc, awardList, selectAwardList }: NewYearWishStageCfg) {
    this.id = id.value;
    this.score = score;
    this.desc = desc;
    this.awardList = awardList;
    this.selectAwardList = selectAwardList;
  }
}

export class NewYearWishStageVo {
  readonly id: number;
  readonly state: number;
  /** The award that the player has chosen; empty before that. */
  awardList: readonly PropBaseMsgVo[];
  awardState: ClaimState = ClaimState.LOCKED;

  constructor({ id, state, awardList }: NewYearWishStageMsgVo) {
    this.id = id.value;
    this.state = state.value;
    this.awardList = awardList;
  }
}

/** The new year's wish: the player chooses awards, and earns them by collecting Chinese knots. */
export class NewYearWishManager extends Manager {
  private configs: readonly NewYearWishStageCfgVo[] = [];
  private stages: readonly NewYearWishStageVo[] = [];
  private innerItemId = 0;
  private isBuy = false;
  private isFinish = false;

  /** Sorted from the last stage to the first. */
  getStageConfigList(): readonly NewYearWishStageCfgVo[] {
    return this.configs;
  }

  getStageConfigDic(id: number): NewYearWishStageCfgVo | null {
    return this.configs.find((config) => config.id === id) ?? null;
  }

  /** Sorted from the first stage to the last. */
  getWishAwardInfoList(): readonly NewYearWishStageVo[] {
    return this.stages;
  }

  getWishAwardVoDic(id: number): NewYearWishStageVo | null {
    return this.stages.find((stage) => stage.id === id) ?? null;
  }

  getIsBuy(): boolean {
    return this.isBuy;
  }

  /** Whether the wish has been made. */
  getIsFinish(): boolean {
    return this.isFinish;
  }

  isAllGot(): boolean {
    return this.stages.length > 0 && this.stages.every(({ awardState }) => awardState === ClaimState.TAKEN);
  }

  isCanGet(): boolean {
    return this.isFinish && this.stages.some(({ awardState }) => awardState === ClaimState.READY);
  }

  /** Whether every stage has an award, so that the wish can be made. */
  get isPicked(): boolean {
    return this.stages.every(({ id }) => this.awardsOf(id).length > 0);
  }

  /**
   * The number of knots that reaches the last stage, as more are of no use. Infinite until the server has sent the
   * stages.
   */
  get knotGoal(): number {
    return this.getStageConfigDic(LAST_STAGE)?.score ?? Number.POSITIVE_INFINITY;
  }

  /** The awards of a stage: its fixed ones, or the one that the player has chosen. */
  awardsOf(id: number): readonly PropBaseMsgVo[] {
    const own = this.getStageConfigDic(id)?.awardList ?? [];
    return own.length ? own : (this.getWishAwardVoDic(id)?.awardList ?? []);
  }

  getRechargeInfo(): RechargeInfoVo | null {
    return goodOf(rechargeType.NEW_YEAR_WISH, this.innerItemId);
  }

  /** The states follow in a message of their own, which redraws the page. */
  onWishConfigHandler({ innerItemId, stageList }: M_AA_NEWYEAR_WISH_CFG): void {
    this.innerItemId = innerItemId;
    this.configs = stageList.map((stage) => new NewYearWishStageCfgVo(stage));
  }

  onWishInfoHandler({ isBuy, isFinish, stageList }: M_AA_NEWYEAR_WISH_INFO): void {
    this.isBuy = isBuy.value !== 0;
    this.isFinish = isFinish.value !== 0;
    this.stages = stageList.map((stage) => new NewYearWishStageVo(stage));
    this.makeState();
  }

  onAwardSelectHandler({ succ, id, award }: M_AA_NEWYEAR_WISH_AWARD_SELECT): void {
    const stage = this.getWishAwardVoDic(id.value);
    if (!succ && stage) stage.awardList = [award];
    this.makeState();
  }

  /** Works out which stages are reached. A stage stays reached, even if the player has fewer knots later. */
  makeState(): void {
    const { chineseKnot } = RoleManager.selfPlayerVo;
    for (const { id, score } of this.configs) {
      // If the knots change before the server has sent the stages' states, `stage` is missing.
      const stage = this.getWishAwardVoDic(id);
      if (stage && score <= chineseKnot)
        stage.awardState = stage.state === CLAIMED ? ClaimState.TAKEN : ClaimState.READY;
    }
    GameDispatcher.send(EventName.UPDATE_NEW_YEAR_WISH_PANEL);
    GameDispatcher.send(EventName.UPDATE_NEW_YEAR_WISH_BUBBLE);
  }
}
