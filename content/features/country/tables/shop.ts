/*
 * Puts a single item, CHANGE_PERMIT at 1000, into the FAST_BUY shop.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

const CHANGE_PERMIT = 7604001;

export default () => shopRows(PropShopType.FAST_BUY, MoneyType.GOLD_COIN_CONFIG, [[CHANGE_PERMIT, 1000]], 760);
