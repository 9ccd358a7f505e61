/*
 * Turns the war's messages into read-only records for the pages. A goal joins the progress from
 * the server with its row of the table `countryWarTask`, and a ranked player keeps plain numbers
 * next to the `RankEntry` that a ranking shows.
 */
import { type ClaimState, claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { RankEntry } from '#social/chart/RankEntry';
import type { Cost } from '#ui/cost/price';
import { CountryAwardState } from '../nation/constants';
import type { NationGoalTaskMsgVo, NationQunRankMsgVo } from './messages';

export const WarTargetKind = { OWN: 1, NATION: 2 } as const;

export interface CountryWarTaskRow {
  /** The group of cities for which the goal counts, from 1. */
  readonly city: number;
  /** One of `WarTargetKind`. */
  readonly target: number;
  readonly tips: string;
  readonly award: readonly AmountCell[];
}

class CountryWarTaskCfgVo {
  readonly city: number;
  readonly target: number;
  readonly tips: string;
  readonly award: readonly Cost[];

  constructor(
    readonly taskId: number,
    row?: CountryWarTaskRow,
  ) {
    // A task without a row of the table gets 0 for both numbers. Groups count from 1 and
    // `WarTargetKind` has only 1 and 2, so 0 can't be mistaken for a real group or kind.
    this.city = row?.city ?? 0;
    this.target = row?.target ?? 0;
    this.tips = row?.tips ?? '';
    this.award = amountsOf(row?.award);
  }
}

export class NationGoalTaskVo extends CountryWarTaskCfgVo {
  readonly status: ClaimState;
  readonly count: number;
  readonly need_count: number;

  constructor({ id, status, count, need_count }: NationGoalTaskMsgVo, row?: CountryWarTaskRow) {
    super(id, row);
    // The order of this list carries the meaning: running, claimable, claimed.
    this.status = claimStateOf(status.value, [
      CountryAwardState.RUNNING,
      CountryAwardState.CLAIMABLE,
      CountryAwardState.CLAIMED,
    ]);
    this.count = count;
    this.need_count = need_count;
  }

  get sort(): number {
    return claimOrder(this.status);
  }
}

const TEXT_NAMELESS = 994225;

export class NationQunRankVo {
  readonly rank_id: number;
  readonly hurt: number;
  readonly award_list: readonly Cost[];
  readonly entry: RankEntry;

  constructor(row: NationQunRankMsgVo) {
    this.rank_id = row.rank_id.value;
    // The 64-bit value goes through its decimal text. The number is exact up to 9007199254740991
    // and rounded beyond that. The player's id below stays text, so it keeps all its digits.
    this.hurt = Number(row.hurt.toString());
    this.award_list = row.award_list;
    this.entry = {
      place: this.rank_id,
      playerId: row.player_id.toString(),
      name: row.player_name || LanguageUtil.getLanguage(TEXT_NAMELESS),
      value: `${this.hurt}`,
      headId: row.player_avatar,
      vipLevel: row.player_vip.value,
      camp: row.player_camp.value,
    };
  }
}
