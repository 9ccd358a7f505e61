import { TEXT_WEAPON_TAKEN } from '#hero/godWeapon/texts';
import { TEXT_IN_OTHER_TEAM } from '#hero/pet/texts';
// Who serves in the armies that share the player's heroes: those of the map, and those of the contest.
import { ARMY_PLACES } from '#warmap/army/armyRules';
import type { C_MAP_DEPLOY } from '#warmap/army/messages';
import type { Game } from '../Game';
import { Heroes, type Team } from '../hero/Heroes';
import { isPlaceOpen } from '../hero/teams';
import { need, Refused } from '../refusal';
import { ArmyRefused } from './ArmyRefused';

interface Armies<Army> {
  readonly all: () => readonly Army[];
  readonly isHome: (army: Army) => boolean;
  readonly tell: (army: Army) => void;
}

export function musterOf<Army extends Team>(game: Game, { all, isHome, tell }: Armies<Army>) {
  const heroes = () => game.state(Heroes).owned;
  const dismiss = (army: Army, leaves: (heroId: number) => boolean) => {
    if (!army.heroIds.some((id) => id && leaves(id))) return;
    army.heroIds = army.heroIds.map((id) => (leaves(id) ? 0 : id));
    tell(army);
  };
  return {
    /** Takes out the heroes whom the player no longer has. */
    strikeOff(): void {
      for (const army of all()) dismiss(army, (id) => !heroes().has(id));
    },

    /** Mans an army as ordered, or refuses. Its heroes leave the other armies; one that is away keeps those it has. */
    deploy(army: Army, order: Pick<C_MAP_DEPLOY, 'heroList' | 'godWeaponId' | 'petPosList'>): void {
      const godWeaponId = order.godWeaponId.value;
      const pets = order.petPosList;
      const heroIds = ARMY_PLACES.map((at) => order.heroList.find(({ place }) => place.value === at)?.heroId ?? 0);
      const placed = heroIds.filter(Boolean);
      const others = all().filter((other) => other !== army);
      need(new Set(placed).size === placed.length && placed.every((id) => heroes().has(id)));
      need(
        heroIds.every((id, at) => !id || isPlaceOpen(at + 1, game.player.mainCityLv.value)),
        Refused.LEVEL,
      );
      need(isHome(army) || heroIds.every((id, at) => id === (army.heroIds[at] ?? 0)), ArmyRefused.AWAY);
      need(
        others.every((other) => isHome(other) || !other.heroIds.some((id) => placed.includes(id))),
        ArmyRefused.HERO_AWAY,
      );
      need(
        !others.some((other) => other.pets.some(({ sId }) => pets.some((pet) => pet.sId === sId))),
        TEXT_IN_OTHER_TEAM,
      );
      need(!godWeaponId || others.every((other) => other.godWeaponId !== godWeaponId), TEXT_WEAPON_TAKEN);
      for (const other of others) dismiss(other, (id) => placed.includes(id));
      if (isHome(army)) Object.assign(army, { heroIds, godWeaponId, pets });
      tell(army);
    },
  };
}
