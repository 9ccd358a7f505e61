import { listOf } from '#core/config/listOf';
import { type MoneyRow, type MoneyTypeVo, toCosts } from '#core/money/MoneyTypeVo';
import { PropVo } from '#items/prop/PropVo';

export interface BuildQueueRow {
  readonly data: number;
  readonly assets?: readonly MoneyRow[];
  readonly item?: readonly { readonly value: number; readonly num: number }[];
}

/** One offer for an additional build queue. It costs the items, or else the currency. */
export class BuildQueueCountVo {
  type = 0;
  /** The seconds for which the queue is hired. */
  time = 0;
  costMoneyArr: readonly MoneyTypeVo[] = [];
  private items: NonNullable<BuildQueueRow['item']> = [];

  parseCfg(type: number, row: BuildQueueRow): this {
    this.type = type;
    this.time = row.data;
    this.costMoneyArr = toCosts(row.assets);
    this.items = listOf(row.item);
    return this;
  }

  /** The items are made when they are needed, since their table may be read after this one. */
  get propItemArr(): PropVo[] {
    return this.items.map(({ value, num }) => Object.assign(new PropVo(), { tid: value, count: num }));
  }
}
