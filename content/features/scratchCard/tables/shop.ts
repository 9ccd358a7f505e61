/*
 * Adds one good to the prop page, sold only while its event runs. Numbering from 572 keeps it
 * clear of the main table's rows.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows, whileOperating } from '../../shop/goods';

export default () =>
  shopRows(
    PropShopType.PROP,
    MoneyType.GOLD_COIN_CONFIG,
    [[110521, 100, { day_count: 10, ...whileOperating(OPERATE_ACTIVITY_TYPE.GUAGUALE) }]],
    572,
  );
