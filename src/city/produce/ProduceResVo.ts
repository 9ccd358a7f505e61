import type { Amount } from '#items/prop/amounts';
import type { ProduceHallMsgVo } from './messages';

export interface ProduceResRow {
  readonly type: number;
  readonly max_num?: number;
}

/** A building that produces something, and what can be harvested there. */
export class ProduceResVo {
  /** One of `PRODUCE_TYPE`. */
  readonly type: number;
  /** How many buildings of this type a city can have. */
  readonly maxNum: number;
  produceTime = 0;
  produceAwardList: readonly Amount[] = [];

  constructor(
    readonly id: number,
    row: ProduceResRow,
  ) {
    this.type = row.type;
    this.maxNum = row.max_num || 6;
  }

  get hasAward(): boolean {
    return this.produceAwardList.some(({ count }) => count > 0);
  }

  parseMsg({ produceTime, awardList }: Pick<ProduceHallMsgVo, 'produceTime' | 'awardList'>): void {
    this.produceTime = produceTime;
    this.produceAwardList = awardList;
  }
}
