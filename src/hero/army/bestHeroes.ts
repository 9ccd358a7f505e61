import { PLACES } from '../own/HeroBattleInfoVo';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { cultivationOfHeroes } from '../own/questions';

/** The armies of a map. A hero can stand in only one of them. */
interface Roster {
  /** The army in which a hero stands; 0 for none. */
  getHeroEmbattleId(heroId: number): number;
}

/** The heroes whom the one-key button puts on the six places; an empty list if nobody new would join. */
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
