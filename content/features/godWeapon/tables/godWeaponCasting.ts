/*
 * Builds the casting rows of each weapon level by level: level 2 needs 5 + 12 = 17 and costs 8.
 */
import { MoneyId } from '#core/money/MoneyId';
import { knackOf, ladder, range, TOP, WEAPONS } from '../catalogue';

export default ladder(WEAPONS, range(1, TOP.casting), (level, id) => ({
  fight: 800 * level,
  need_lvl: 5 + 6 * level,
  skill_list_client: [knackOf(id, level)],
  item_cost: [{ tid: MoneyId.GOD_WEAPON_HLS, num: 4 * level }],
}));
