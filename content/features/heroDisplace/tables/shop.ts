/*
 * Sells TRANSFER_ORDER in the prop shop; the export is a function, so shopRows runs when it is
 * called.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { type Good, shopRows } from '../../shop/goods';

const TRANSFER_ORDER = 110940;

const GOODS: Good[] = [[TRANSFER_ORDER, 200, { week_count: 20 }]];

export default () => shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, GOODS, 501);
