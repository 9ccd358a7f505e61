import type { HeroTalentConfigVo } from '../config/configs';
import type { HeroStarConfigVo } from '../config/growth';
import { HeroManager } from '../own/HeroManager';
import type { HeroUpgradeVo } from '../own/HeroUpgradeVo';
import type { HeroVo } from '../own/HeroVo';

export const TALENT_STEPS = [1, 2, 3, 4, 5] as const;

/** A step of the star track. */
export interface StarStep {
  readonly hero: HeroVo;
  readonly from: HeroStarConfigVo;
  /** Null at the top of the track. */
  readonly to: HeroStarConfigVo | null;
}

/** The step that leads away from the record's star, which the hero may have left already. */
export function stepOf({ heroId, value }: HeroUpgradeVo): StarStep | null {
  const heroes = HeroManager.getInstance();
  const hero = heroes.getOneHeroInfoMsg(heroId);
  const from = hero && heroes.getStarConfig(hero.quality, value);
  return from && { hero, from, to: heroes.getStarConfig(hero.quality, value + 1) };
}

/** Which of the talents of that star he has chosen; 0: none. */
export const chosenAt = (hero: HeroVo | null, star: number): number =>
  hero?.talentList.find((talent) => talent.star === star)?.seq ?? 0;

/** The star whose talent fills a step: the highest that he has reached, or else the first that he will. */
export function starOfTalentStep(hero: HeroVo, step: number): number {
  const stars = HeroManager.getInstance().getStepTalentStarList(step);
  return stars.filter((star) => star <= hero.star).pop() ?? stars[0] ?? 0;
}

/** His talent of that step, or the first of those that he will be offered. */
export function talentOfStep(hero: HeroVo, step: number): HeroTalentConfigVo | null {
  const star = starOfTalentStep(hero, step);
  return HeroManager.getInstance().getHeroTalentConfigVo(star, chosenAt(hero, star) || 1);
}

export const skillOfTalent = (talent: HeroTalentConfigVo | null) =>
  talent && HeroManager.getInstance().getHeroSkillConfigVo(talent.skillId[0]);
