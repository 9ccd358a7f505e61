import { UrlManager } from '#core/url/UrlManager';
import type { FightFace } from '#fight/data/fightModes';
import { heroRows } from '#hero/config/heroRows';

/** The name and head that the battle screen shows for a hero who defends a floor, or is a boss. */
export function guardFace(heroId: number, level: number): FightFace {
  const hero = heroRows.table.get(heroId);
  if (!hero) return { level };
  return { name: hero.name, level, headId: hero.headpic, headUrl: UrlManager.getHeroHeadIconUrl(hero.headpic) };
}
