/*
 * Stocks the god equipment shop with pieces of five and three stars and the three materials, all
 * for GOD_EQUIP_COIN.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { type Good, shopRows } from '../../shop/goods';
import { ESSENCE, HEAVEN_FIRE, PIECES, STAR_IRON } from '../suits';

/**
 * Five stars come first, at 40 * 25 = 1000; three stars cost 360.
 */
const pieces = [5, 3].flatMap((sold) =>
  PIECES.filter(({ star }) => star === sold).map(({ tid }): Good => [tid, 40 * sold * sold, { week_count: 3 }]),
);

export default () =>
  shopRows(PropShopType.GOD_EQUIP_SHOP, MoneyType.GOD_EQUIP_COIN, [
    ...pieces,
    [ESSENCE, 20],
    [STAR_IRON, 60],
    [HEAVEN_FIRE, 1500, { week_count: 1 }],
  ]);
