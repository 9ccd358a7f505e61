import type { DailyTaskMsgVo } from './messages';

export class DailyTaskVo {
  readonly id: number;
  readonly icon: number;
  readonly des: string;
  count: number;
  readonly maxCount: number;
  /** The liveness that it gives. */
  readonly reward: number;
  readonly jumpId: number;
  readonly paramId: number;
  readonly mainCityExp: number;
  readonly rewardSilverCoin: number;
  rewardStatus: number;
  readonly weakGuideId: number;
  /** The function (`SystemIconID`) that it needs; 0 for none. */
  readonly funId: number;

  constructor(record: DailyTaskMsgVo) {
    this.id = record.id;
    this.icon = record.icon;
    this.des = record.des;
    this.count = record.count;
    this.maxCount = record.maxCount;
    this.reward = record.rewardValue.value;
    this.jumpId = record.jumpId.value;
    this.paramId = record.paramId.value;
    this.mainCityExp = record.mainCityExp;
    this.rewardSilverCoin = record.rewardSilverCoin;
    this.rewardStatus = record.rewardStatus.value;
    this.weakGuideId = record.weakGuideId.value;
    this.funId = record.funId.value;
  }

  /** The server stops counting at the target. */
  get isFinish(): boolean {
    return this.count === this.maxCount;
  }

  get hasGetReward(): boolean {
    return this.rewardStatus === 1;
  }

  get canClaim(): boolean {
    return this.isFinish && !this.hasGetReward;
  }
}
