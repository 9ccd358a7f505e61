/*
 * Builds the shop's single row for item 110547, and ties it to the ROMANTIC_QIXI activity through
 * whileOperating.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows, whileOperating } from '../../shop/goods';

export default () =>
  shopRows(
    PropShopType.PROP,
    MoneyType.GOLD_COIN_CONFIG,
    [[110547, 60, { day_count: 50, ...whileOperating(OPERATE_ACTIVITY_TYPE.ROMANTIC_QIXI) }]],
    591,
  );
