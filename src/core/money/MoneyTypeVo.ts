import { type ListCell, listOf } from '../config/listOf';

/** An amount of a currency, for example a price. */
export class MoneyTypeVo {
  constructor(
    /** One of `MoneyType`. */
    public type = 0,
    public count = 0,
  ) {}
}

/** An amount of a currency in a table. */
export interface MoneyRow {
  readonly type: number;
  readonly val: number;
}

export function toCosts(rows?: ListCell<MoneyRow>): MoneyTypeVo[] {
  return listOf(rows).map(({ type, val }) => new MoneyTypeVo(Number(type), Number(val)));
}
