/** A row of a `ConfigTable`: the award for a range of ranks. */
export class RankRewardVo {
  id = 0;
  /** The name of the rank or of the range. */
  rank = '';
  max_rank = 0;
  min_rank = 0;
  /** The items as a text: "item,count|item,count". */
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
