import { SOUL_SKILLS, SOULS } from '#content/features/dragonSoul/souls';
import { AttType } from '#core/const/AttType';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { Chance } from '../Chance';
import type { Hero } from '../hero/Heroes';
import { plainOf, wornIn } from '../hero/regalia';
import { need } from '../refusal';
import { sum } from '../sum';

const { GONG_JI, FANG_YU, DAI_BING_SHU, MING_ZHONG, SHAN_BI, BAO_JI, KANG_BAO } = AttType;
const ATTRIBUTES = [GONG_JI, FANG_YU, DAI_BING_SHU, MING_ZHONG, SHAN_BI, BAO_JI, KANG_BAO];
/** How likely the skills are, by rarity. */
const WEIGHTS = { plain: [0, 20, 3, 1], lucky: [0, 10, 10, 5], insured: [0, 0, 3, 1] };
const FIGHT_A_PERCENT = 60;

type Luck = keyof typeof WEIGHTS;

export class DragonSouls {
  composeValue = 0;
  /** Rebuilds by sub-type, since the last insured one. */
  readonly rebuilds = new Map<number, number>();
  /** Random numbers of its own, so that a new soul doesn't change the draws of other features. */
  readonly chance = new Chance(49300);
}

export const soulRow = (tid: number) => need(SOULS.find((soul) => soul.tid === tid));

export const skillRow = (id: number) => need(SOUL_SKILLS.find((skill) => skill.id === id));

/** Adds attributes to `kept` until there are `count`. None comes twice. */
export function rollAttributes(chance: Chance, tid: number, count: number, kept: readonly Attribute[] = []) {
  const all = [...kept];
  const most = 12 * soulRow(tid).color ** 2;
  while (all.length < count) {
    const type = chance.draw(ATTRIBUTES.filter((free) => all.every((its) => its.type !== free)));
    all.push({ type, value: chance.between(most / 2, most) * (type === DAI_BING_SHU ? 3 : 1) });
  }
  return all;
}

/** Draws a skill for each level. `luck` applies only to the first. */
export function rollSkills(chance: Chance, levels: readonly number[], luck: Luck = 'plain'): number[] {
  const rolled: typeof SOUL_SKILLS = [];
  for (const level of levels) {
    const weights = WEIGHTS[rolled.length ? 'plain' : luck];
    const free = SOUL_SKILLS.filter((its) => its.level === level && rolled.every(({ type }) => type !== its.type));
    rolled.push(chance.draw(free, ({ rarity }) => weights[rarity]));
  }
  return rolled.map(({ id }) => id);
}

const ratesOf = (skillIds: readonly number[]): Attribute[] =>
  skillIds.map(skillRow).flatMap(({ raises, value }) => raises.map((type) => ({ type, value })));

/** The fields of a soul that has these attributes and skills. */
export function soulWith(dragonSoulAttrList: readonly Attribute[], dragonSoulSkillIdList: readonly number[]) {
  const percents = sum(ratesOf(dragonSoulSkillIdList), ({ value }) => value / 100);
  const fight = AttConst.getFightByAttVoList(dragonSoulAttrList) + FIGHT_A_PERCENT * percents;
  return { dragonSoulAttrList, dragonSoulSkillIdList, fight };
}

export const soulShareOf = (hero: Hero): Attribute[] =>
  wornIn(hero, 'dragonSoulList').flatMap((soul) => [
    ...soul.dragonSoulAttrList.map(plainOf),
    ...ratesOf(soul.dragonSoulSkillIdList),
  ]);
