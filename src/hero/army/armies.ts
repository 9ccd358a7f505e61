import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';

interface Army {
  readonly godWeaponId: number;
  petPosList: PetQueuePosVo[];
}

/**
 * The heroes who aren't in this army, by the id of the army in which they are. Key 0 has the heroes without an army.
 */
export function heroesOutside(armyId: number, armyOf: (heroId: number) => number): Map<number, HeroVo[]> {
  const groups = new Map<number, HeroVo[]>([[0, []]]);
  for (const hero of HeroManager.getInstance().embattleHeroList2) {
    const army = armyOf(hero.heroId);
    if (!army || army !== armyId) groups.set(army, [...(groups.get(army) ?? []), hero]);
  }
  return groups;
}

/** The army that carries each god weapon, by the weapon's id. */
export function weaponsOf<Kind extends Army>(armies: readonly Kind[], idOf: (army: Kind) => number) {
  return new Map(armies.filter(({ godWeaponId }) => godWeaponId).map((army) => [army.godWeaponId, idOf(army)]));
}

/** The army in which each pet stands, by the pet's `sid`. */
export function petsOf<Kind extends Army>(armies: readonly Kind[], idOf: (army: Kind) => number): Map<number, number> {
  return new Map(armies.flatMap((army) => army.petPosList.map(({ sid }) => [sid, idOf(army)])));
}

/** Removes pets that have joined one army from the others. */
export function takePets(joined: readonly PetQueuePosVo[], others: readonly Army[]): void {
  const taken = joined.map(({ sid }) => sid);
  for (const other of others) other.petPosList = other.petPosList.filter(({ sid }) => !taken.includes(sid));
}
