import { UrlManager } from '#core/url/UrlManager';
import type { FightFace } from '#fight/data/fightModes';
import { heroRows } from '#hero/config/heroRows';

/** The hero who stands for a floor or a boss, as a battle shows him. */
export function guardFace(heroId: number, level: number): FightFace {
  const hero = heroRows.table.get(heroId);
  if (!hero) return { level };
  return { name: hero.name, level, headId: hero.headpic, headUrl: UrlManager.getHeroHeadIconUrl(hero.headpic) };
}
