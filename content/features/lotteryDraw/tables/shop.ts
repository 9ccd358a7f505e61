/*
 * Lists the goods sold for dragon score and one more item, 110508, sold in the PROP shop for 60,
 * and merges both sets of rows into one object.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

/**
 * Rows of the second call replace rows of the first with the same key, so the keys must differ.
 */
export default () => ({
  ...shopRows(PropShopType.DRAGON_SCORE, MoneyType.DRAGON_SCORE, [
    [110509, 100, { day_count: 5 }],
    [110401, 200, { day_count: 2 }],
    [110054, 120, { day_count: 5 }],
    [110057, 1000, { day_count: 1 }],
    [110043, 60, { day_count: 5 }],
    [111104, 50, { day_count: 5 }],
    [110062, 80, { day_count: 10 }],
    [110053, 40],
  ]),
  ...shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, [[110508, 60]], 551),
});
