/*
 * Passes the red bag shop's goods to shopRows, priced in RED_PACKET_COIN; a row without a third
 * entry, such as 113009, sets no count.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

export default () =>
  shopRows(PropShopType.RED_BAG_SHOP, MoneyType.RED_PACKET_COIN, [
    [110053, 20, { day_count: 2 }],
    [110511, 30, { week_count: 5 }],
    [110401, 50, { all_count: 3 }],
    [111103, 15, { day_count: 5 }],
    [113009, 10],
    [120004, 12, { day_count: 10 }],
  ]);
