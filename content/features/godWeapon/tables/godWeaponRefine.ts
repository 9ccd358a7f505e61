/*
 * Builds the refining rows, which are alike for each weapon since the id is not used: level 2
 * costs 6 and 2000.
 */
import { MoneyId } from '#core/money/MoneyId';
import { ladder, range, TOP, WEAPONS } from '../catalogue';

export default ladder(WEAPONS, range(1, TOP.refine), (level) => ({
  fight: 400 * level,
  need_lvl: 2 * level,
  damage: 250 * level,
  item_cost: [
    { tid: MoneyId.GOD_WEAPON_HDS, num: 3 * level },
    { tid: MoneyId.COPPER_COIN, num: 1000 * level },
  ],
}));
