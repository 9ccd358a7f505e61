/*
 * Lists the goods of two shops, each paid for in its own money, and merges their rows into one
 * object. An entry holds the item, its price and, where there is one, a limit by day or week.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';

/**
 * In a spread the later key wins, so the two calls must yield different keys or goods of the first
 * shop would disappear.
 */
export default () => ({
  ...shopRows(PropShopType.NANBAN_SCORE, MoneyType.NANBAN_SOCRE, [
    [113002, 150, { day_count: 10 }],
    [113005, 150, { day_count: 10 }],
    [110032, 100],
    [111102, 120, { day_count: 10 }],
    [111005, 300, { day_count: 3 }],
  ]),
  ...shopRows(PropShopType.NANBAN_TOKEN, MoneyType.NANBAN_TOKEN, [
    [110001, 20, { day_count: 5 }],
    [110053, 60, { day_count: 2 }],
    [120004, 120, { week_count: 3 }],
    [110201, 150, { week_count: 1 }],
    [140000, 80, { week_count: 10 }],
  ]),
});
