/*
 * Stocks the CONQUER_SHOP, with prices in CONQUER_COIN.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

/**
 * The rows are built on each call, not on import; the last one sets no day_count.
 */
export default () =>
  shopRows(PropShopType.CONQUER_SHOP, MoneyType.CONQUER_COIN, [
    [110062, 60, { day_count: 10 }],
    [110001, 20, { day_count: 20 }],
    [110401, 200, { day_count: 2 }],
    [100222, 30, { day_count: 5 }],
    [100215, 40, { day_count: 10 }],
    [111102, 15],
  ]);
