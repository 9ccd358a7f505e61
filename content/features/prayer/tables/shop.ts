/*
 * Sells both charms in two shops, with daily limits for gold coins and weekly ones for equipment
 * coins. The sets are spread into one object, so their row keys must not overlap.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { shopRows } from '../../shop/goods';
import { FLAME_CHARM, STAR_CHARM } from '../wishes';

export default () => ({
  ...shopRows(
    PropShopType.PROP,
    MoneyType.GOLD_COIN_CONFIG,
    [
      [STAR_CHARM, 200, { day_count: 20 }],
      [FLAME_CHARM, 400, { day_count: 10 }],
    ],
    561,
  ),
  ...shopRows(
    PropShopType.GOD_EQUIP_SHOP,
    MoneyType.GOD_EQUIP_COIN,
    [
      [STAR_CHARM, 150, { week_count: 10 }],
      [FLAME_CHARM, 400, { week_count: 5 }],
    ],
    41,
  ),
});
