/** What a band of ranks wins; a row of a `ConfigTable`. */
export class RankRewardVo {
  id = 0;
  /** Names the rank, or the range. */
  rank = '';
  max_rank = 0;
  min_rank = 0;
  /** "item,count|item,count". */
  award = '';

  get startRank(): number {
    return this.max_rank;
  }

  get endRank(): number {
    return this.min_rank;
  }

  get props(): { tid: number; count: number }[] {
    const entries = this.award.split('|').filter(Boolean);
    return entries.map((entry) => entry.split(',').map(Number)).map(([tid, count]) => ({ tid, count }));
  }

  holds(rank: number): boolean {
    return this.startRank <= rank && rank <= this.endRank;
  }
}
