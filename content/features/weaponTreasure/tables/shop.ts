/*
 * Builds the shop rows that offer item 110565 for gold coins.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

export default () => shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, [[110565, 60, { day_count: 50 }]], 598);
