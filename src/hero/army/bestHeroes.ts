import { PLACES } from '../own/HeroBattleInfoVo';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { cultivationOfHeroes } from '../own/questions';

/** A map's armies, which share no hero. */
interface Roster {
  /** 0: he stands in none. */
  getHeroEmbattleId(heroId: number): number;
}

/** The six places as one key would fill them; an empty list when that would bring in nobody new. */
export function bestHeroes(
  roster: Roster,
  armyId: number,
  max: number = PLACES.length,
  clearIfUnchanged = true,
): (HeroVo | null)[] {
  const heroes = HeroManager.getInstance();
  const open = PLACES.filter((place) => heroes.checkEmbattlePlaceIsOpen(place));
  const isOwn = ({ heroId }: HeroVo) => roster.getHeroEmbattleId(heroId) === armyId;
  const isFree = ({ heroId }: HeroVo) => !roster.getHeroEmbattleId(heroId);
  const chosen = heroes.embattleHeroList2
    .filter(({ heroId }) => heroId !== cultivationOfHeroes.displacedHeroId())
    .filter((hero) => isOwn(hero) || isFree(hero))
    .slice(0, Math.min(max, open.length));
  if (clearIfUnchanged && chosen.every(isOwn)) return [];
  return PLACES.map((place) => chosen[open.indexOf(place)] ?? null);
}
