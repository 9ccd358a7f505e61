/*
 * Builds levels 0 to 30 for each treasure. Level 0 costs 10 of the item, then the price restarts
 * at 3 and grows by one a level.
 */
import { MoneyId } from '#core/money/MoneyId';
import { threeAttributes } from '../../godWeapon/catalogue';
import { RelicItem, rungs } from '../catalogue';

export default rungs(30, (level) => ({
  level,
  need_lvl: 12 + 2 * level,
  attr: threeAttributes(12 * level),
  item_cost: [
    { tid: RelicItem.LEVEL, num: level ? 2 + level : 10 },
    { tid: MoneyId.COPPER_COIN, num: 1000 + 500 * level },
  ],
}));
