import type { HeroVo } from './HeroVo';

/** The best quality first; with the same quality, the strongest first. */
export const byWorth = (a: HeroVo, b: HeroVo): number =>
  b.quality - a.quality || b.fight - a.fight || a.heroId - b.heroId;

export const byFight = (a: HeroVo, b: HeroVo): number => b.fight - a.fight || byWorth(a, b);
