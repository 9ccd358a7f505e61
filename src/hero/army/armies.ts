import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';

interface Army {
  readonly godWeaponId: number;
  petPosList: PetQueuePosVo[];
}

/** The heroes outside of an army, by the army in which they stand; 0 has the free ones. */
export function heroesOutside(armyId: number, armyOf: (heroId: number) => number): Map<number, HeroVo[]> {
  const groups = new Map<number, HeroVo[]>([[0, []]]);
  for (const hero of HeroManager.getInstance().embattleHeroList2) {
    const army = armyOf(hero.heroId);
    if (!army || army !== armyId) groups.set(army, [...(groups.get(army) ?? []), hero]);
  }
  return groups;
}

/** Which of the armies carries each god weapon. */
export function weaponsOf<Kind extends Army>(armies: readonly Kind[], idOf: (army: Kind) => number) {
  return new Map(armies.filter(({ godWeaponId }) => godWeaponId).map((army) => [army.godWeaponId, idOf(army)]));
}

/** The same for pets, by their own ids. */
export function petsOf<Kind extends Army>(armies: readonly Kind[], idOf: (army: Kind) => number): Map<number, number> {
  return new Map(armies.flatMap((army) => army.petPosList.map(({ sid }) => [sid, idOf(army)])));
}

/** Pets that have joined one army leave the others. */
export function takePets(joined: readonly PetQueuePosVo[], others: readonly Army[]): void {
  const taken = joined.map(({ sid }) => sid);
  for (const other of others) other.petPosList = other.petPosList.filter(({ sid }) => !taken.includes(sid));
}
