import { type ListCell, listOf } from '../config/listOf';

/** An amount of a currency: a price, as tables and buildings have it. */
export class MoneyTypeVo {
  constructor(
    /** One of `MoneyType`. */
    public type = 0,
    public count = 0,
  ) {}
}

/** An amount as tables write it. */
export interface MoneyRow {
  readonly type: number;
  readonly val: number;
}

export function toCosts(rows?: ListCell<MoneyRow>): MoneyTypeVo[] {
  return listOf(rows).map(({ type, val }) => new MoneyTypeVo(Number(type), Number(val)));
}
