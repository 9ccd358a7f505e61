/*
 * Builds the skill rows by level. The needed level starts at 2 and rises by 5, so level 3 needs
 * 12.
 */
import { MoneyId } from '#core/money/MoneyId';
import { ladder, range, skillOf, TOP, WEAPONS } from '../catalogue';

export default ladder(WEAPONS, range(1, TOP.skill), (level, id) => ({
  fight: 600 * level,
  need_lvl: 5 * level - 3,
  skill_list_client: [skillOf(id, level)],
  item_cost: [{ tid: MoneyId.GOD_WEAPON_LSS, num: 5 * level }],
}));
