/*
 * Hands shopRows a single entry, the knot, with 20 and a batch limit of 999.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

export default () =>
  shopRows(PropShopType.FAST_BUY, MoneyType.GOLD_COIN_CONFIG, [[MoneyId.CHINESE_KNOT, 20, { batch_limit: 999 }]], 614);
