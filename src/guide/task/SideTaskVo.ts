/*
 * Describes a side task by joining two sources: the fixed part from a config row, set once by the
 * constructor, and the progress from server records, written by `paraseData`. The getters work out
 * the task's status from the progress at each read, so they need no updating.
 */
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { SideTaskMsgVo } from './messages';
import { splitParams } from './rewards';

/** The level that opens a side task: that of the main city, or that of the main building. */
export const SideTaskOpenType = { PLAYER_LEVEL: 1, MAIN_CITY_LEVEL: 2 } as const;

export interface SideTaskRow {
  readonly type: number;
  readonly icon: number;
  readonly des: string;
  readonly funID: number;
  readonly client_str: string;
  readonly award: readonly AmountCell[];
  readonly level: number;
  readonly weak_guide: number;
  readonly open_type: number;
  readonly open_value: number;
  readonly main_class: number;
  readonly sub_class: number;
}

export class SideTaskVo {
  readonly type: number;
  readonly icon: number;
  readonly des: string;
  /** The `HandlerType` of the place where the task is done; 0 if there is none. */
  readonly funId: number;
  readonly params: string[];
  readonly rewardList: ComPropNumVo[];
  readonly level: number;
  readonly weakGuideId: number;
  readonly openType: number;
  readonly openValue: number;
  readonly mainClass: number;
  readonly subClass: number;
  /**
   * Until `paraseData` has run, both counts are 0 and `isFinish` is true, since 0 >= 0. Fill in
   * the progress before relying on it.
   */
  count = 0;
  maxCount = 0;
  rewardStatus = 0;

  constructor(
    readonly id: number,
    row: SideTaskRow,
  ) {
    this.type = row.type;
    this.icon = row.icon;
    this.des = row.des;
    this.funId = row.funID;
    this.params = splitParams(row.client_str);
    this.rewardList = amountsOf(row.award);
    this.level = row.level;
    this.weakGuideId = row.weak_guide;
    this.openType = row.open_type;
    this.openValue = row.open_value;
    this.mainClass = row.main_class;
    this.subClass = row.sub_class;
  }

  paraseData({ count, maxCount, rewardStatus }: SideTaskMsgVo): void {
    this.count = count;
    this.maxCount = maxCount;
    this.rewardStatus = rewardStatus.value;
  }

  /**
   * A count beyond the goal also finishes the task, for example 12 of 10.
   */
  get isFinish(): boolean {
    return this.count >= this.maxCount;
  }

  get hasGetReward(): boolean {
    return this.rewardStatus === 1;
  }

  /**
   * 1 if finished, otherwise 0. A claimed reward makes no difference here; for that, see
   * `hasGetReward`.
   */
  get state(): number {
    return Number(this.isFinish);
  }
}
