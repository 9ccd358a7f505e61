/*
 * Works out the table of heroes from the roster, with the enemies' captains added at the end. Role
 * and quality give three aptitudes, and the fighting values are multiples or fractions of those,
 * so a change to the leanings moves them all.
 */
import { ColorType } from '#core/color/ColorType';
import { STEPS_A_STAR } from '#hero/config/growth';
import { cardOfQuality, debrisOf, qualitiesOf, ROSTER, type RosterHero, rageSkillOf } from '../roster';
import { passivesOf, RAGE_STARS } from '../skills';
import { TOP_STAR } from '../stars';

/** By role: what it is called, and how it leans towards attack, defence and troops. */
const ROLES = [
  { typeDesc: '攻击型：冲锋陷阵，重创敌军', leaning: [1.15, 0.85, 0.95] },
  { typeDesc: '辅助型：运筹帷幄，助阵全军', leaning: [1, 0.9, 1.05] },
  { typeDesc: '防御型：坚如磐石，守护后阵', leaning: [0.85, 1.2, 1.15] },
];

const entry = (skillId: number, pos: number, limit: number) => {
  // The limit counts steps, and the text names stars. A limit of 0 means open from the start and
  // gets no text.
  return { skillId, pos, limit, limitDesc: limit ? `${limit / STEPS_A_STAR}星解锁` : '' };
};

function rowOf(hero: RosterHero) {
  const { id, quality } = hero;
  const { typeDesc, leaning } = ROLES[hero.role - 1];
  // The last summand makes every hero a little different.
  const [attack, defence, troops] = leaning.map((share, at) =>
    Math.round((14 + quality * 9) * share + ((id * (at + 3)) % 5)),
  );
  const passives = passivesOf(hero);
  // Levels beyond the hero's top star are left out: green, which ends at 18, keeps only the first,
  // blue reaches the one at 24, and purple has all three.
  const rageStars = RAGE_STARS.filter((star) => star <= TOP_STAR[quality]);
  return {
    name: hero.name,
    quality,
    belongCamp: hero.camp,
    armType: hero.arm,
    type: hero.role,
    typeDesc,
    headpic: id,
    heroModelId: id,
    attackAptitude: attack,
    defenseAptitude: defence,
    hpAptitude: troops,
    atk: attack * 3,
    def: defence * 2,
    hpmax: troops * 12,
    lvAttack: Math.round(attack / 5),
    lvDef: Math.round(defence / 8),
    lvHp: troops,
    skillNum: 1 + passives.length,
    skillList: [
      ...rageStars.map((star, at) => entry(rageSkillOf(hero, at + 1), 1, star)),
      ...passives.map((skillId, at) => entry(skillId, at + 2, (at + 1) * STEPS_A_STAR)),
    ],
    soulWeaponId: quality >= ColorType.RED ? id : 0,
    dragonSoulNum: Math.max(0, Math.min(2, quality - ColorType.PURPLE)),
    itemId: debrisOf(id),
    recruitNeedItemCount: Math.max(10, (quality - 2) * 20),
    cards: Object.fromEntries(qualitiesOf(hero).map((its) => [its, cardOfQuality(hero, its)])),
  };
}

/** The nameless captains that enemies have. */
const TROOPS = ['步兵队长', '骑兵队长', '弓兵队长'].map((name, at) => {
  const id = 9001 + at;
  const growth = { atk: 80, def: 50, hpmax: 320, lvAttack: 5, lvDef: 3, lvHp: 26 };
  return [
    id,
    { name, isSoldier: 1, quality: ColorType.GREEN, belongCamp: 4, armType: at + 1, type: 1, headpic: id, ...growth },
  ];
});

/**
 * The captains' ids, 9001 to 9003, lie outside the roster's, so neither overwrites the other.
 */
export default Object.fromEntries([...ROSTER.map((hero) => [hero.id, rowOf(hero)]), ...TROOPS]);
