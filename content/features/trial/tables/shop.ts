/*
 * Returns the rows of the trial's shop, sold under the SMELT shop type, with some goods limited by
 * day and others by week.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

export default () =>
  shopRows(PropShopType.SMELT, MoneyType.TRIALINTEGRAL_CONFIG, [
    [110001, 60, { day_count: 20 }],
    [110011, 40, { day_count: 10 }],
    [110041, 80, { week_count: 30 }],
    [110042, 240, { week_count: 10 }],
    [111102, 300, { day_count: 5 }],
    [110401, 900, { week_count: 3 }],
  ]);
