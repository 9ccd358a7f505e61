import { listOf } from '#core/config/listOf';

/** Announces a function, and rewards the player who gets there. */
export class FunctionNoticeVo {
  id = 0;
  seq = 0;
  /** One of `NoticeGoal`, and the city or level that it means. */
  type = 0;
  typeValue = 0;
  /** One of `SystemIconID`. */
  funcId = 0;
  awardList: readonly { readonly propid: number; readonly propnum: number }[] = [];
  /** One of `NoticeState`; 0 until the server has told. */
  state = 0;

  get rewards(): { tid: number; count: number }[] {
    return listOf(this.awardList).map(({ propid, propnum }) => ({ tid: propid, count: propnum }));
  }
}

export type FunctionNoticeRow = Pick<FunctionNoticeVo, 'seq' | 'type' | 'typeValue' | 'funcId' | 'awardList'>;
