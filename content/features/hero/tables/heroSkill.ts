/*
 * Gathers the skills of every kind into one table by id: plain attacks, rage skills, passives,
 * talents and advisers. The texts are built from the same numbers as the values, so the two cannot
 * drift apart.
 */
import { HeroSkillType } from '#hero/config/configs';
import { type Reach, ROSTER, type RosterHero, rageSkillOf } from '../roster';
import { ADVISERS, forceOf, PASSIVES, promiseOf, RAGE_STARS, TALENTS } from '../skills';
import { TOP_STAR } from '../stars';

const green = (text: string) => `<font color="#22e122">${text}</font>`;
/**
 * Takes the target first and the force later, so that DOES can hold finished functions.
 */
const strikes = (whom: string) => (force: string) => `对${whom}造成${force}攻击的伤害`;

const DOES: Readonly<Record<Reach, (force: string) => string>> = {
  one: strikes('敌方单体'),
  column: strikes('敌方一列'),
  row: strikes('敌方一排'),
  all: strikes('敌方全体'),
  heal: (force) => `为我方恢复${force}攻击的兵力`,
  rally: (force) => `鼓舞我方全体，攻击提升${force}`,
};

function rageSkills(hero: RosterHero) {
  const levels = RAGE_STARS.filter((star) => star <= TOP_STAR[hero.quality]).length;
  // One row a level, each pointing to the next, and the last to 0. A strike at one enemy grows
  // from 260% to 364% at level 3.
  return Array.from({ length: levels }, (_, at) => {
    const level = at + 1;
    const force = `${forceOf(hero, level)}%`;
    const row = {
      name: hero.skill,
      type: HeroSkillType.ACTIVE,
      cost: 100,
      level,
      iconId: hero.id,
      skillDes: `怒气蓄满时发动，${DOES[hero.reach](green(force))}。`,
      skillDes_sim: DOES[hero.reach](force),
      nextSkillId: level < levels ? rageSkillOf(hero, level + 1) : 0,
      effectId: hero.id,
      showId: hero.id,
    };
    return [rageSkillOf(hero, level), row];
  });
}

function passive(id: number, name: string, does: string, iconId = id, level = 1) {
  return [id, { name, type: HeroSkillType.PASSIVE, level, iconId, skillDes: `${does}。`, skillDes_sim: does }];
}

/** The id of a plain attack is the number of its arm. */
const PLAIN = ['挥砍', '冲锋', '齐射'].map((name, at) => {
  const does = '攻击敌方单体';
  return [
    at + 1,
    { name, type: HeroSkillType.ACTIVE, level: 1, iconId: at + 1, skillDes: does, skillDes_sim: does, showId: at + 1 },
  ];
});

/**
 * Later entries would replace earlier ones with the same id, so the ranges must stay apart: 1 to
 * 3, 101 to 112, 201 to 215 with 401 to 406, 301 to 308, and rage skills from 1211 on.
 */
export default Object.fromEntries([
  ...PLAIN,
  ...ROSTER.flatMap(rageSkills),
  ...Object.entries(PASSIVES).map(([id, knack]) => passive(Number(id), knack.name, `自身${promiseOf(knack)}`)),
  ...TALENTS.map((talent) =>
    passive(talent.skillId, talent.name, `自身${promiseOf(talent)}`, talent.iconId, talent.level),
  ),
  ...ADVISERS.map((adviser) => passive(adviser.id, adviser.name, `全队${promiseOf(adviser)}`)),
]);
