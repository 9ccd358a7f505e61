/*
 * Exports a function that merges the rows of two shops, both priced in the same coin. The second
 * set is spread last, so its rows would replace any that shared a key with the first.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

export default () => ({
  ...shopRows(PropShopType.MERGE_SEASON_1, MoneyType.MERGE_SEASON_COIN, [
    [100228, 30, { day_count: 10 }],
    [111103, 20, { day_count: 20 }],
    [113003, 40, { day_count: 10 }],
    [113006, 40, { day_count: 10 }],
  ]),
  ...shopRows(PropShopType.MERGE_SEASON_2, MoneyType.MERGE_SEASON_COIN, [
    [110401, 100, { day_count: 3 }],
    [110054, 300, { day_count: 2 }],
    [110055, 1200, { day_count: 1 }],
  ]),
});
