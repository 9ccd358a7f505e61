import { type AmountCell, amountsOf } from '#items/prop/amounts';

export interface FoodRow {
  readonly time: readonly [first: number, end: number];
  readonly money: number;
  readonly award: readonly AmountCell[];
}

export class FoodActCfgVo {
  /** The first hour of the meal and the hour at which it ends, by the server's clock. */
  readonly time: FoodRow['time'];
  /** The gold for which a missed meal can still be claimed. */
  readonly money: number;
  readonly award: { readonly tid: number; readonly count: number };

  constructor(
    readonly id: number,
    { time, money, award }: FoodRow,
  ) {
    this.time = time;
    this.money = money;
    this.award = amountsOf(award).pop() ?? { tid: 0, count: 0 };
  }

  isServedAt(hour: number): boolean {
    return this.time[0] <= hour && hour < this.time[1];
  }

  isOverAt(hour: number): boolean {
    return this.time[1] <= hour;
  }
}
