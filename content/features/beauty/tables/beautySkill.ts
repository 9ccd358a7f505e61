/*
 * Builds a row for every beauty, each of the three skills and the levels 0 to 10. It reads the ids
 * from the beauty table when called, not on import.
 */
import type { BeautySkillRow } from '#city/beauty/rows';
import { MoneyId } from '#core/money/MoneyId';
import { rowsOf } from '../../../tables';

const TOP_LEVEL = 10;
/**
 * The field skill_value holds a hundred times the percentage: level 3 gives 3000 for 30%.
 */
const PERCENT_A_LEVEL = 10;
const SKILLS = [
  { name: '持家有道', raises: '铜钱', intimacy: 0, copper: 0 },
  { name: '知书达理', raises: '阅历', intimacy: 40, copper: 500 },
  { name: '红袖添香', raises: '武将经验', intimacy: 150, copper: 1000 },
];

export default function beautySkill(): Record<number, BeautySkillRow> {
  const rows: Record<number, BeautySkillRow> = {};
  for (const beautyId of Object.keys(rowsOf('beauty')).map(Number)) {
    for (const [at, { name, raises, intimacy, copper }] of SKILLS.entries()) {
      // Level 0 costs no copper, and its text already names the 10% of level 1.
      for (let level = 0; level <= TOP_LEVEL; level++) {
        // Beauty 3, skill 2, level 4 has the key 3204: two digits for the level, one for the
        // skill.
        rows[beautyId * 1000 + (at + 1) * 100 + level] = {
          beauty_id: beautyId,
          skill_id: at + 1,
          level,
          need_intimacy: intimacy + 30 * level,
          exp_cost: 40 * level,
          skill_main_type: 1,
          skill_sub_type: at + 1,
          skill_value: 100 * PERCENT_A_LEVEL * level,
          skill_name: name,
          skill_desc: `传唤所得${raises}+${PERCENT_A_LEVEL * Math.max(1, level)}%`,
          item_cost: copper && level ? [{ tid: MoneyId.COPPER_COIN, num: copper * level }] : [],
        };
      }
    }
  }
  return rows;
}
