/*
 * Sets up recruiting in a single row: the flute, its prices, and the pets and eggs on offer.
 */
import { cardOf, EGGS, modelOf, PetItem } from '../../pet/kinds';

export default {
  1: {
    costItemId: PetItem.FLUTE,
    costPrice1: 200,
    costPrice2: 180,
    maxGoldTimes: 30,
    wishItemIdList: [1, 8, 7, 6, 5, 2, 4, 3].map(cardOf),
    showModelIdList: [8, 6, 1, 7].map(modelOf),
    canBuyEggList: [EGGS[0].tid, EGGS[1].tid],
    getWayList: [11],
  },
};
