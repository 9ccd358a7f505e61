import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';

/** The player's heroes, with those in a team first. The arrows in the hero's window follow this order. */
export function orderOwnedHeroes(): number[] {
  const heroes = HeroManager.getInstance();
  const inTeams = heroes.getAllBattleHeroIdKey();
  const owned = heroes.heroListVoNotSort;
  for (const hero of owned) hero.isBattle = inTeams[hero.heroId] ?? false;
  heroes.showAllViewActiveIdList = owned.sort(HeroUtil.sortHeroVoByBattle).map(({ heroId }) => heroId);
  return heroes.showAllViewActiveIdList;
}

/** The heroes whom the player lacks: first those whom he can recruit, then the others, the best first. */
export function orderMissingHeroes(): number[] {
  const heroes = HeroManager.getInstance();
  const missing = heroes.heroWholeConfigList.map(({ id }) => id).filter((id) => !heroes.checkHasHeroId(id));
  const ready = missing.filter((id) => heroes.upgrades.checkHeroCanRecruit(id));
  heroes.showAllViewNoActiveIdList = [...ready, ...missing.filter((id) => !ready.includes(id))];
  return heroes.showAllViewNoActiveIdList;
}
