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

/** One achievement of the table; without a row it has no texts and no awards. */
class AchievementCfgVo {
  readonly tab: number;
  readonly type: number;
  readonly subId: number;
  readonly des: string;
  readonly icon: number;
  /** The function (`SystemIconID`) that it is about. */
  readonly funId: number;
  /** A jump and its parameters, with commas between them; empty for the function's own. */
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

/** The achievement that the player has reached in a series. */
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
