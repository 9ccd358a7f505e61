/*
 * Prices egg making by place in EGGS: 10, 30, 90 shells and 2000, 6000, 18000 copper.
 */
import { MoneyType } from '#core/money/MoneyType';
import { EGGS, PetItem } from '../../pet/kinds';

export default Object.fromEntries(
  EGGS.map(({ tid }, at) => [
    tid,
    {
      needTid: PetItem.SHELL,
      needNum: 10 * 3 ** at,
      assetsType: MoneyType.COPPER_COIN_CONFIG,
      assetsNum: 2000 * 3 ** at,
    },
  ]),
);
