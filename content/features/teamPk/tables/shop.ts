/*
 * Stocks the team shop: two fixed goods come first, then the debris of the listed heroes, at 300
 * with a day_count of 5.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { debrisOf } from '../../hero/roster';
import { type Good, shopRows } from '../../shop/goods';

const HEROES = [2001, 2002, 1001, 4001];

export default () =>
  shopRows(PropShopType.TEAM_PK, MoneyType.TEAM_PK_COIN, [
    [110401, 400, { day_count: 1 }],
    [110001, 40, { day_count: 20 }],
    ...HEROES.map((id): Good => [debrisOf(id), 300, { day_count: 5 }]),
  ]);
