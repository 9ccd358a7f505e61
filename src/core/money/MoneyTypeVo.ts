/** An amount of a currency: a price, as tables and buildings have it. */
export class MoneyTypeVo {
  constructor(
    /** One of `MoneyType`. */
    public type = 0,
    public count = 0,
  ) {}
}
