/*
 * Builds the level rows of the weapons. Strength grows with id and level: id 2 at level 3 has 1500
 * + 400 + 900 = 2800.
 */
import { MoneyId } from '#core/money/MoneyId';
import { ladder, range, TOP, threeAttributes, WEAPONS } from '../catalogue';

export default ladder(WEAPONS, range(1, TOP.level), (level, id) => ({
  fight: 1500 + 200 * id + 300 * level,
  max_carve_num: 2 + level,
  attr: threeAttributes(level * (2 + id)),
  item_cost: [
    { tid: MoneyId.GOD_WEAPON_SBFS, num: 1 + level },
    { tid: MoneyId.COPPER_COIN, num: 500 * level },
  ],
}));
