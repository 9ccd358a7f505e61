/*
 * Holds the rows of the award tables and the ranking entries in the form that the client works
 * with.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_PLACES } from '#core/text/words';
import { fillFrom } from '#core/wire/values';
import type { NanbanInvasionRankMsgVo } from './messages';

type Awards = readonly { readonly tid: number; readonly count: number }[];

export const ScoreAwardStatus = { TAKEN: 0, LOCKED: 1, READY: 2 } as const;

export class ScoreAwardRow {
  id = 0;
  /** The score at which the award can be claimed. */
  count = 0;
  award: Awards = [];
}

export type ScoreAward = ScoreAwardRow & { readonly status: number };

export class RankAwardCfg {
  startRank = 0;
  endRank = 0;
  props: Awards = [];

  /**
   * A single place is given as its number, so 1 to 1 reads "1"; 4 to 10 goes through the text for
   * a range.
   */
  get rank(): string {
    return this.startRank === this.endRank
      ? `${this.startRank}`
      : LanguageUtil.getLanguage(TEXT_PLACES, this.startRank, this.endRank);
  }
}

export class NanbanInvasionRankVo {
  rank = 0;
  /**
   * Kept as a string, since a number can't hold every 64-bit id exactly.
   */
  playerId = '0';
  playerName = '';
  vipLv = 0;
  playerLv = 0;
  camp = 0;
  headId = 0;
  headFrameId = 0;
  score = 0;

  setData(row: NanbanInvasionRankMsgVo): this {
    fillFrom(this, row);
    return this;
  }
}
