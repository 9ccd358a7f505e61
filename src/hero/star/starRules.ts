import type { HeroTalentConfigVo } from '../config/configs';
import type { HeroStarConfigVo } from '../config/growth';
import { HeroManager } from '../own/HeroManager';
import type { HeroUpgradeVo } from '../own/HeroUpgradeVo';
import type { HeroVo } from '../own/HeroVo';

export const TALENT_STEPS = [1, 2, 3, 4, 5] as const;

/** A step from one star to the next. */
export interface StarStep {
  readonly hero: HeroVo;
  readonly from: HeroStarConfigVo;
  /** Null if the hero has the highest star. */
  readonly to: HeroStarConfigVo | null;
}

/** The step after the star in `value`. The hero may have a higher star by now. */
export function stepOf({ heroId, value }: HeroUpgradeVo): StarStep | null {
  const heroes = HeroManager.getInstance();
  const hero = heroes.getOneHeroInfoMsg(heroId);
  const from = hero && heroes.getStarConfig(hero.quality, value);
  return from && { hero, from, to: heroes.getStarConfig(hero.quality, value + 1) };
}

/** The number of the talent that he has chosen at this star; 0 for none. */
export const chosenAt = (hero: HeroVo | null, star: number): number =>
  hero?.talentList.find((talent) => talent.star === star)?.seq ?? 0;

/**
 * The star that gives a hero his talent in this slot: the highest that he has reached, or the first one if he has
 * reached none.
 */
export function starOfTalentStep(hero: HeroVo, step: number): number {
  const stars = HeroManager.getInstance().getStepTalentStarList(step);
  return stars.filter((star) => star <= hero.star).pop() ?? stars[0] ?? 0;
}

/** The hero's talent in this slot. If he has none yet, it is the first that he will be offered. */
export function talentOfStep(hero: HeroVo, step: number): HeroTalentConfigVo | null {
  const star = starOfTalentStep(hero, step);
  return HeroManager.getInstance().getHeroTalentConfigVo(star, chosenAt(hero, star) || 1);
}

export const skillOfTalent = (talent: HeroTalentConfigVo | null) =>
  talent && HeroManager.getInstance().getHeroSkillConfigVo(talent.skillId[0]);
