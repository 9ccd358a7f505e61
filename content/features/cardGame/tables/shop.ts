import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

const GOODS = [
  [110580, 80, { day_count: 20 }],
  [110581, 40, { day_count: 50 }],
] as const;

export default () => shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, GOODS, 581);
