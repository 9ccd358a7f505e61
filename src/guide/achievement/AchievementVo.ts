import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { AchievementMsgVo } from './messages';

export interface AchievementRow {
  readonly tab: number;
  readonly type: number;
  readonly sub_id: number;
  readonly des: string;
  readonly icon: number;
  readonly funID: number;
  readonly jumpID?: string;
  readonly award_des: string;
  readonly award: readonly AmountCell[];
  readonly weak_guide: number;
}

export const achievementId = (type: number, subId: number): number => 1000 * type + subId;

/** An achievement's row in the table. If the table has no such row, texts and awards are empty. */
class AchievementCfgVo {
  readonly tab: number;
  readonly type: number;
  readonly subId: number;
  readonly des: string;
  readonly icon: number;
  /** The function (`SystemIconID`) to which the achievement belongs. */
  readonly funId: number;
  /** A jump with its parameters, separated by commas. If it is empty, the function's own jump is used. */
  readonly jumpId: string;
  readonly awardDes: string;
  readonly awardList: readonly { readonly id: number; readonly num: number }[];
  readonly weakGuideId: number;

  constructor(
    readonly id: number,
    row: Partial<AchievementRow>,
  ) {
    this.tab = row.tab ?? 0;
    this.type = row.type ?? 0;
    this.subId = row.sub_id ?? 0;
    this.des = row.des ?? '';
    this.icon = row.icon ?? 0;
    this.funId = row.funID ?? 0;
    this.jumpId = row.jumpID ?? '';
    this.awardDes = row.award_des ?? '';
    this.awardList = amountsOf(row.award).map(({ tid, count }) => ({ id: tid, num: count }));
    this.weakGuideId = row.weak_guide ?? 0;
  }
}

/** The player's current achievement in a series, with his progress. */
export class AchievementVo extends AchievementCfgVo {
  readonly currentProgress: number;
  readonly totalProgress: number;
  /** One of `AchievementState`. */
  readonly state: number;

  constructor({ type, id, currentProgress, totalProgress, state }: AchievementMsgVo, row?: AchievementRow) {
    super(achievementId(type.value, id.value), { ...row, type: type.value, sub_id: id.value });
    this.currentProgress = currentProgress;
    this.totalProgress = totalProgress;
    this.state = state.value;
  }

  get rewards(): { tid: number; count: number }[] {
    return this.awardList.map(({ id, num }) => ({ tid: id, count: num }));
  }
}
