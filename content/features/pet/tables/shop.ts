/*
 * Offers the pet materials for gold coins; rows are built when the exported function is called.
 */
import { PropShopType } from '#core/const/PropShopType';
import { MoneyType } from '#core/money/MoneyType';
import { type Good, shopRows } from '../../shop/goods';
import { PetItem } from '../kinds';

/**
 * The flute has no day_count, unlike the four entries before it.
 */
const GOODS: Good[] = [
  [PetItem.FOOD, 10, { day_count: 50 }],
  [PetItem.CRYSTAL, 40, { day_count: 20 }],
  [PetItem.PILL, 20, { day_count: 20 }],
  [PetItem.SHELL, 10, { day_count: 50 }],
  [PetItem.FLUTE, 200],
];

export default () => shopRows(PropShopType.PROP, MoneyType.GOLD_COIN_CONFIG, GOODS, 511);
