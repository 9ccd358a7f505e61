/*
 * Puts the lowest soul and the three materials in the prop shop for gold coins.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { type Good, shopRows } from '../../shop/goods';
import { DRAGON_BLOOD, DRAGON_SCALE, LUCKY_PEARL, SOULS } from '../souls';

/**
 * Each entry holds an item id, a number and its limits; the scale counts by the week, the others
 * by the day.
 */
const GOODS: Good[] = [
  [SOULS[0].tid, 50, { day_count: 20 }],
  [DRAGON_BLOOD, 10, { day_count: 50 }],
  [DRAGON_SCALE, 300, { week_count: 10 }],
  [LUCKY_PEARL, 100, { day_count: 10 }],
];

export default () => shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, GOODS, 531);
