import { listOf } from '#core/config/listOf';
export interface GamePlayRow {
  play_id: number;
  name: string;
  func_pic: number;
  des: string;
  fun_id: number;
  reward_des: string;
  play_type: number;
  award_show: readonly number[];
}

export class GamePlayDicVo {
  readonly id: number;
  readonly name: string;
  readonly pcId: number;
  readonly tipDes: string;
  /** The id of the function to which the play belongs. */
  readonly openId: number;
  readonly rewardDes: string;
  /** The tab in which the play is listed, from 1. */
  readonly playType: number;
  /** The ids of the items that can be won in the play. */
  readonly awardList: readonly number[];

  constructor(row: Partial<GamePlayRow>) {
    this.id = row.play_id ?? 0;
    this.name = row.name ?? '';
    this.pcId = row.func_pic ?? 0;
    this.tipDes = row.des ?? '';
    this.openId = row.fun_id ?? 0;
    this.rewardDes = row.reward_des ?? '';
    this.playType = row.play_type ?? 0;
    this.awardList = listOf(row.award_show);
  }
}
