/*
 * Lists the soul skills as passive hero skills, under the same ids as in dragonSoulSkill.
 */
import { HeroSkillType } from '#hero/config/configs';
import { SOUL_SKILLS } from '../souls';

export default Object.fromEntries(
  SOUL_SKILLS.map(({ id, name, level, iconId, does }) => [
    id,
    { name, type: HeroSkillType.PASSIVE, level, iconId, skillDes: `${does}。`, skillDes_sim: does },
  ]),
);
