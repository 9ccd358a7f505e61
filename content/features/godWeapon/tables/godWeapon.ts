/*
 * Turns the weapon catalogue into rows keyed by weapon id. The one price pair becomes a cost list
 * with a single entry, and each row carries the same talents.
 */
import type { GodWeaponRow } from '#hero/godWeapon/configs';
import { iconItem, modelOf, RATE_NAMES, TALENTS, WEAPONS, wakingOf } from '../catalogue';

/**
 * Talent values are hundredths of a percent, so 250 reads as +2.5%.
 */
export default Object.fromEntries(
  WEAPONS.map(({ id, name, price: [tid, num] }): [number, GodWeaponRow] => [
    id,
    {
      name,
      headpic: iconItem(id),
      model_id: modelOf(id),
      pre_attack_effect: wakingOf(id),
      sort: id,
      item_cost: [{ tid, num }],
      talent_list: TALENTS.map(({ level, type, value }) => ({
        need_skill_lvl: level,
        des: `全体武将${RATE_NAMES[type]}+${value / 100}%`,
      })),
    },
  ]),
);
