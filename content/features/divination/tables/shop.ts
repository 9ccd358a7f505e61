/*
 * Makes the shop row for item 110530, with a day_count of 3 and the condition whileInHall gives
 * for DIVINE.
 */
import { CampaignType } from '#core/const/CampaignType';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows, whileInHall } from '../../shop/goods';

export default () =>
  shopRows(
    PropShopType.PROP,
    MoneyType.GOLD_COIN_CONFIG,
    [[110530, 80, { day_count: 3, ...whileInHall(CampaignType.DIVINE) }]],
    575,
  );
