import { fillFrom } from '#core/wire/values';
import type { DailyTaskMsgVo } from './messages';

export class DailyTaskVo {
  readonly id: number = 0;
  readonly icon: number = 0;
  readonly des: string = '';
  count = 0;
  readonly maxCount: number = 0;
  /** How many points of liveness the task gives. */
  readonly reward: number;
  readonly jumpId: number = 0;
  readonly paramId: number = 0;
  readonly mainCityExp: number = 0;
  readonly rewardSilverCoin: number = 0;
  rewardStatus = 0;
  readonly weakGuideId: number = 0;
  /** The function (`SystemIconID`) that the task needs; 0 if it needs none. */
  readonly funId: number = 0;

  constructor(record: DailyTaskMsgVo) {
    fillFrom(this, record);
    this.reward = record.rewardValue.value;
  }

  /** The server stops counting when `maxCount` is reached. */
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
