import { type MoneyRow, type MoneyTypeVo, toCosts } from '#core/money/MoneyTypeVo';
import { type Amount, amountsOf } from '#items/prop/amounts';

export interface ProduceLvRow {
  readonly type: number;
  readonly taget_lv: number;
  readonly lv?: number;
  readonly cost?: readonly MoneyRow[];
  readonly award?: readonly Amount[];
  readonly capacity?: readonly Amount[];
}

/** A level for one kind of production. */
export class ProduceLvCfgVo {
  readonly level: number;
  readonly needMainCityLv: number;
  readonly costArr: readonly MoneyTypeVo[];
  /** The first entry is the output per hour. */
  readonly awardArr: readonly Amount[];
  /** The first entry is how much a building can hold. */
  readonly capacityArr: readonly Amount[];

  constructor(row: ProduceLvRow) {
    this.level = row.taget_lv;
    this.needMainCityLv = row.lv ?? 0;
    this.costArr = toCosts(row.cost);
    this.awardArr = amountsOf(row.award);
    this.capacityArr = amountsOf(row.capacity);
  }
}
