/*
 * Writes the names and texts of the weapons' skills: active rows by skill level, passive rows by
 * casting level. Both runs land in one object, so an id shared by the two would keep only its
 * later row.
 */
import { HeroSkillType } from '#hero/config/configs';
import { ROSTER } from '../../hero/roster';
import { CASTING_RATE, forceOf, knackOf, RATE_NAMES, range, skillOf, TOP, WEAPONS } from '../catalogue';

/** The skills borrow the signs of heroes' skills. */
const signOf = (element: string) => ROSTER.find((hero) => hero.element === element)?.id ?? 0;

const row = (name: string, type: number, level: number, iconId: number, skillDes: string) => {
  return { name, type, level, iconId, skillDes, skillDes_sim: skillDes };
};

export default Object.fromEntries(
  WEAPONS.flatMap(({ id, skill, knack, element, rate }) => [
    ...range(1, TOP.skill).map((level) => {
      const does = `怒气蓄满时攻击敌方全体，造成${forceOf(level)}%的神兵伤害`;
      // Each level points back to the id of level 1, the one for which `heroSkillAction.ts` has a
      // row.
      const showId = skillOf(id, 1);
      return [skillOf(id, level), { ...row(skill, HeroSkillType.ACTIVE, level, signOf(element), does), showId }];
    }),
    ...range(1, TOP.casting).map((level) => {
      // The rate is in hundredths of a percent, hence the division.
      const does = `全体武将${RATE_NAMES[rate]}+${(level * CASTING_RATE) / 100}%`;
      return [knackOf(id, level), row(knack, HeroSkillType.PASSIVE, level, signOf('light'), does)];
    }),
  ]),
);
