/*
 * Makes the camp battle shop's rows, paid in its own coin: two fixed goods, then the debris of
 * four heroes.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { debrisOf } from '../../hero/roster';
import { type Good, shopRows } from '../../shop/goods';

const HEROES = [1005, 2004, 3001, 4001];

/**
 * A function, so the rows are built when it is called, not on import.
 */
export default () =>
  shopRows(PropShopType.CAMP_BATTLE, MoneyType.CAMP_BATTLE_COIN, [
    [110001, 10, { day_count: 20 }],
    [110401, 120, { day_count: 2 }],
    ...HEROES.map((id): Good => [debrisOf(id), 60, { day_count: 5 }]),
  ]);
