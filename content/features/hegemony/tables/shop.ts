/*
 * Builds the goods sold for hegemony coins: two fixed items, then the debris of four heroes, each
 * at 240 and with a day count of 5.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { debrisOf } from '../../hero/roster';
import { type Good, shopRows } from '../../shop/goods';

const HEROES = [1001, 3001, 2002, 4001];

export default () =>
  shopRows(PropShopType.HEGEMONY, MoneyType.HEGEMONY_COIN, [
    [110401, 300, { day_count: 2 }],
    [110001, 30, { day_count: 20 }],
    ...HEROES.map((id): Good => [debrisOf(id), 240, { day_count: 5 }]),
  ]);
