/*
 * Offers the same good in two shop types, both in GOLD_COIN_CONFIG money, with the spread of
 * whileInHall tying it to the open-card campaign.
 */
import { CampaignType } from '#core/const/CampaignType';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { type Good, shopRows, whileInHall } from '../../shop/goods';

const TICKET: Good = [110512, 50, { day_count: 50, ...whileInHall(CampaignType.OPEN_CARD) }];

export default () => ({
  ...shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, [TICKET], 576),
  ...shopRows(PropShopType.FAST_BUY, MoneyType.GOLD_COIN_CONFIG, [TICKET], 576),
});
