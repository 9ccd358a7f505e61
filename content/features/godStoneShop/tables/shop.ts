/*
 * Stocks the GOD_STONE shop with hero cards, limited by month or week, and with debris.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { cardOf, debrisOf } from '../../hero/roster';
import { type Good, shopRows } from '../../shop/goods';

/**
 * These heroes are sold twice: as whole cards for 1500 and as debris for 20, while RED offers
 * cards only.
 */
const GOLDEN = [4002, 1003, 2003, 3002];
const RED = [2004, 3010, 1001];
const ANY_HERO = 140000;

export default () =>
  shopRows(PropShopType.GOD_STONE, MoneyType.GOD_STONE, [
    ...GOLDEN.map((id): Good => [cardOf(id), 1500, { month_count: 2 }]),
    ...RED.map((id): Good => [cardOf(id), 600, { week_count: 2 }]),
    [ANY_HERO, 100, { week_count: 5 }],
    ...GOLDEN.map((id): Good => [debrisOf(id), 20, { week_count: 20 }]),
  ]);
