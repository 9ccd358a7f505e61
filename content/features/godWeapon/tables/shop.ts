/*
 * Lists the weapon materials and the signet with their prices in gold and their day counts. The
 * rows are made when the exported function is called, not on import.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { SIGNET_ITEM } from '#hero/godWeapon/constants';
import { type Good, shopRows } from '../../shop/goods';

/**
 * The dearer a good, the smaller its count or the same: 10 goes with 50, 100 with 5.
 */
const GOODS: Good[] = [
  [MoneyId.GOD_WEAPON_SBFS, 10, { day_count: 50 }],
  [MoneyId.GOD_WEAPON_LSS, 20, { day_count: 20 }],
  [MoneyId.GOD_WEAPON_HDS, 30, { day_count: 20 }],
  [MoneyId.GOD_WEAPON_HLS, 40, { day_count: 20 }],
  [MoneyId.GOD_WEAPON_TLDSP, 50, { day_count: 10 }],
  [MoneyId.GOD_WEAPON_YTJSP, 50, { day_count: 10 }],
  [MoneyId.GOD_WEAPON_SBZL, 60, { day_count: 10 }],
  [SIGNET_ITEM, 100, { day_count: 5 }],
];

export default () => shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, GOODS, 521);
