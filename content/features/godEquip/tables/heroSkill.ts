/*
 * Makes a passive skill for each suit and star under the ids that godEquipSuit.ts lists, with its
 * words taken from the same value.
 */
import { HeroSkillType } from '#hero/config/configs';
import { promiseOf } from '../../hero/skills';
import { SUIT_SKILLS } from '../suits';

export default Object.fromEntries(
  SUIT_SKILLS.map(({ id, suit: { skill, attr, iconId }, star, value }) => {
    const does = `自身${promiseOf({ attr, val: value })}`;
    const skillDes = `四件神装共鸣，${does}。`;
    return [id, { name: skill, type: HeroSkillType.PASSIVE, level: star, iconId, skillDes, skillDes_sim: does }];
  }),
);
