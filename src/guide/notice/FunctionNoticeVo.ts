import { listOf } from '#core/config/listOf';

/** Announces a function, with a reward for the player who opens it. */
export class FunctionNoticeVo {
  id = 0;
  seq = 0;
  /** A `NoticeGoal`, and the city or the level that it asks for. */
  type = 0;
  typeValue = 0;
  /** One of `SystemIconID`. */
  funcId = 0;
  awardList: readonly { readonly propid: number; readonly propnum: number }[] = [];
  /** A `NoticeState`; 0 until the server has sent it. */
  state = 0;

  get rewards(): { tid: number; count: number }[] {
    return listOf(this.awardList).map(({ propid, propnum }) => ({ tid: propid, count: propnum }));
  }
}

export type FunctionNoticeRow = Pick<FunctionNoticeVo, 'seq' | 'type' | 'typeValue' | 'funcId' | 'awardList'>;
