import { type CostRow, type MoneyTypeVo, toCosts } from '#core/money/MoneyTypeVo';

export interface ProduceAwardCfgVo {
  readonly tid: number;
  readonly count: number;
}

export interface ProduceLvRow {
  readonly type: number;
  readonly taget_lv: number;
  readonly lv?: number;
  readonly cost?: readonly CostRow[];
  readonly award?: readonly ProduceAwardCfgVo[];
  readonly capacity?: readonly ProduceAwardCfgVo[];
}

/** One level of a kind of production. */
export class ProduceLvCfgVo {
  readonly level: number;
  readonly needMainCityLv: number;
  readonly costArr: readonly MoneyTypeVo[];
  /** The first is what comes in an hour. */
  readonly awardArr: readonly ProduceAwardCfgVo[];
  /** The first is what a building holds. */
  readonly capacityArr: readonly ProduceAwardCfgVo[];

  constructor(row: ProduceLvRow) {
    this.level = row.taget_lv;
    this.needMainCityLv = row.lv ?? 0;
    this.costArr = toCosts(row.cost);
    this.awardArr = row.award ?? [];
    this.capacityArr = row.capacity ?? [];
  }
}
