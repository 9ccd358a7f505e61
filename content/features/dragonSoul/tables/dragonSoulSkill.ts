/*
 * Gives each soul skill a row whose list holds only itself.
 */
import { SOUL_SKILLS } from '../souls';

export default Object.fromEntries(
  SOUL_SKILLS.map(({ id, level, rarity, type }) => [id, { level, rarity_type: rarity, type, skill_list: [id] }]),
);
