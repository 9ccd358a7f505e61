/*
 * Lists what the contest's shop sells for its coin: an item id, a price and a day_count, built
 * when the function is called.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { debrisOf } from '../../../hero/roster';
import { shopRows } from '../../../shop/goods';

export default () =>
  shopRows(PropShopType.ZHENGBA_SHOP, MoneyType.ZHENGBA_COIN, [
    [113003, 40, { day_count: 10 }],
    [110401, 100, { day_count: 3 }],
    [debrisOf(1003), 120, { day_count: 5 }],
    [110054, 300, { day_count: 2 }],
    [110057, 2000, { day_count: 1 }],
  ]);
