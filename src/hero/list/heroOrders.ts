import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';

/** Those who stand in a team come first. The hero's window pages on in the same order. */
export function orderOwnedHeroes(): number[] {
  const heroes = HeroManager.getInstance();
  const inTeams = heroes.getAllBattleHeroIdKey();
  const owned = heroes.heroListVoNotSort;
  for (const hero of owned) hero.isBattle = inTeams[hero.heroId] ?? false;
  heroes.showAllViewActiveIdList = owned.sort(HeroUtil.sortHeroVoByBattle).map(({ heroId }) => heroId);
  return heroes.showAllViewActiveIdList;
}

/** Those who can be recruited come first, then the best. */
export function orderMissingHeroes(): number[] {
  const heroes = HeroManager.getInstance();
  const missing = heroes.heroWholeConfigList.map(({ id }) => id).filter((id) => !heroes.checkHasHeroId(id));
  const ready = missing.filter((id) => heroes.upgrades.checkHeroCanRecruit(id));
  heroes.showAllViewNoActiveIdList = [...ready, ...missing.filter((id) => !ready.includes(id))];
  return heroes.showAllViewNoActiveIdList;
}
