/*
 * Supplies the goods of the total war shop as a function, so shopRows builds the rows on each call
 * and not when the module loads.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

export default () =>
  shopRows(PropShopType.TOTAL_WAR, MoneyType.TOTAL_WAR_COIN, [
    [110001, 20, { day_count: 20 }],
    [110017, 40, { day_count: 10 }],
    [110018, 80, { day_count: 5 }],
    [110019, 160, { day_count: 3 }],
    [110401, 200, { day_count: 2 }],
    [110011, 30, { day_count: 5 }],
  ]);
