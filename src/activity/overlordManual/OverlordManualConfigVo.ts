import { listOf } from '#core/config/listOf';
import { TimeUtil } from '#core/date/TimeUtil';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { PropLike } from '#ui/item/PropRow';
import { ClaimState } from '../shared/ClaimState';

/** A chapter that unlocks at a set time after the server's opening. */
export const TIMED_CHAPTER = 3;

export interface OverlordManualRow {
  readonly type: number;
  /** For a timed chapter: the day of unlocking, from 1, and the seconds after that day's midnight. */
  readonly para: readonly number[];
  readonly unlock_des: string;
  readonly title: string;
  readonly des: string;
  readonly award: readonly AmountCell[];
  readonly banner: string;
  readonly background: string;
  readonly world_goal_id: number;
}

export class OverlordManualConfigVo {
  tempId = 0;
  type = 0;
  para: readonly number[] = [];
  unlockDes = '';
  title = '';
  des = '';
  awardList: readonly PropLike[] = [];
  banner = '';
  background = '';
  /** The world goal to which the chapter's button leads. */
  funId = 0;
  state: ClaimState = ClaimState.LOCKED;

  parseData(id: number, row: OverlordManualRow): this {
    this.tempId = id;
    this.type = row.type;
    this.para = listOf(row.para);
    this.unlockDes = row.unlock_des;
    this.title = row.title;
    this.des = row.des;
    this.awardList = amountsOf(row.award);
    this.banner = row.banner;
    this.background = row.background;
    this.funId = row.world_goal_id;
    return this;
  }
}

/** When a timed chapter unlocks, in the server's seconds. */
export function unlockTimeOf({ para: [day, seconds] }: Pick<OverlordManualRow, 'para'>, opening: number): number {
  return TimeUtil.getZeroTimeByTime(opening) + (day - 1) * TimeUtil.DAY_SECOND + seconds;
}
