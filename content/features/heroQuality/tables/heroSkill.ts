/*
 * Turns each quality skill into a passive skill row of level 1 under its id, with one promise text
 * serving both descriptions.
 */
import { HeroSkillType } from '#hero/config/configs';
import { promiseOf } from '../../hero/skills';
import { QUALITY_SKILLS } from '../skills';

export default Object.fromEntries(
  QUALITY_SKILLS.map((skill) => {
    const { id, name, iconId } = skill;
    const does = `自身${promiseOf(skill)}`;
    const skillDes = `被动技能：${does}。\n再次升品时可另选一项替换。`;
    return [id, { name, type: HeroSkillType.PASSIVE, level: 1, iconId, skillDes, skillDes_sim: does }];
  }),
);
