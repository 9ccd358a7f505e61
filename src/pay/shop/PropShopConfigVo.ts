/**
 * Describes a row of the shop table and turns it into the good that the rest of the shop works
 * with. Columns that may be absent are optional in the row, and `parseData` replaces them with 0,
 * 1 or an empty text, so readers of a good never have to deal with undefined. The id comes
 * separately, as the row doesn't contain it.
 */
export interface ShopRow {
  readonly tab_name?: string;
  readonly type: number;
  readonly item_data: number;
  readonly name: string;
  readonly pay_type: number;
  readonly price: number;
  readonly other_pay_type?: number;
  readonly other_price?: number;
  readonly day_count?: number;
  readonly week_count?: number;
  readonly month_count?: number;
  readonly refresh_count?: number;
  readonly all_count?: number;
  readonly is_batch?: number;
  readonly batch_limit?: number;
  readonly hot_sale?: number;
  readonly union_count?: number;
  readonly union_lvl?: number;
  readonly item_num?: number;
  readonly condition_desc?: string;
  readonly area?: number;
  readonly cond_type?: number;
  readonly cond_value?: number;
}

/** A good of the item shop. For all limits, 0 means that there is none. */
export class PropShopConfigVo {
  /** Unique across all pages. */
  id = 0;
  tabName = '';
  /** One of `PropShopType`. */
  type = 0;
  propId = 0;
  propName = '';
  /** One of `MoneyType`. */
  payType = 0;
  /**
   * The price of one purchase, not of one item. With an `itemCount` of 10 and a price of 50, two
   * purchases give 20 items for 100.
   */
  propPrice = 0;
  otherPayType = 0;
  otherPrice = 0;
  propDayLimitCount = 0;
  propWeekLimitCount = 0;
  propMonthLimitCount = 0;
  propCycleLimitCount = 0;
  propAllLimitCount = 0;
  /**
   * 1 lets the player choose how many he buys. With any other value the dialog sells one at a
   * time.
   */
  isBatchPurchase = 0;
  /**
   * The most in a single purchase, apart from the limits per period.
   */
  batchLimit = 0;
  isHotSale = 0;
  unionBuyMaxCount = 0;
  unionLv = 0;
  /** How many items one purchase gives. */
  itemCount = 1;
  conditionDesc = '';
  needOpenArea = 0;
  condType = 0;
  condValue = 0;

  /**
   * Sets every field, so nothing of an earlier row remains if the object is filled again. Returns
   * the good itself, so that creating and filling it fit in one expression.
   */
  parseData(id: number, row: ShopRow): this {
    this.id = id;
    this.tabName = row.tab_name ?? '';
    this.type = row.type;
    this.propId = row.item_data;
    this.propName = row.name;
    this.payType = row.pay_type;
    this.propPrice = row.price;
    this.otherPayType = row.other_pay_type ?? 0;
    this.otherPrice = row.other_price ?? 0;
    this.propDayLimitCount = row.day_count ?? 0;
    this.propWeekLimitCount = row.week_count ?? 0;
    this.propMonthLimitCount = row.month_count ?? 0;
    this.propCycleLimitCount = row.refresh_count ?? 0;
    this.propAllLimitCount = row.all_count ?? 0;
    this.isBatchPurchase = row.is_batch ?? 0;
    this.batchLimit = row.batch_limit ?? 0;
    this.isHotSale = row.hot_sale ?? 0;
    this.unionBuyMaxCount = row.union_count ?? 0;
    this.unionLv = row.union_lvl ?? 0;
    // Uses `||`, so that a 0 in the table becomes 1 too. The buy dialog divides by this number.
    this.itemCount = row.item_num || 1;
    this.conditionDesc = row.condition_desc ?? '';
    this.needOpenArea = row.area ?? 0;
    this.condType = row.cond_type ?? 0;
    this.condValue = row.cond_value ?? 0;
    return this;
  }
}
