/** An amount of a currency: a price, as tables and buildings have it. */
export class MoneyTypeVo {
  constructor(
    /** One of `MoneyType`. */
    public type = 0,
    public count = 0,
  ) {}
}

/** An amount as tables write it. */
export interface CostRow {
  readonly type: number;
  readonly val: number;
}

export function toCosts(rows: readonly CostRow[] = []): MoneyTypeVo[] {
  return rows.map(({ type, val }) => new MoneyTypeVo(type, val));
}
