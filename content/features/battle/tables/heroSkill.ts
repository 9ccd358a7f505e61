/*
 * Gives the two skills of casters off the field a row each, with showId the same as the id.
 */
import { HeroSkillType } from '#hero/config/configs';
import { GOD_WEAPON_SKILL, PET_SKILL } from '../staging';

const skill = (id: number, name: string, does: string) => {
  return { [id]: { name, type: HeroSkillType.ACTIVE, level: 1, skillDes: does, skillDes_sim: does, showId: id } };
};

export default {
  ...skill(GOD_WEAPON_SKILL, '神兵天降', '攻击敌方全体'),
  ...skill(PET_SKILL, '灵兽扑击', '攻击敌方单体'),
};
