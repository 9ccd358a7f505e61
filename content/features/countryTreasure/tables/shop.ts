/*
 * Makes the rows that sell the three treasure items for gold coins, as a function to be called.
 * The transfer item is the one without a day_count.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { type Good, shopRows } from '../../shop/goods';
import { RelicItem } from '../catalogue';

const GOODS: Good[] = [
  [RelicItem.LEVEL, 20, { day_count: 50 }],
  [RelicItem.STEP, 60, { day_count: 20 }],
  [RelicItem.TRANSFER, 300],
];

export default () => shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, GOODS, 541);
