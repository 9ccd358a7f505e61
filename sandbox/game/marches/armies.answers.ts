// Who stands in the armies, and with how many soldiers.

import { MapType } from '#core/const/MapType';
import { PetQueuePosCmdVo } from '#hero/pet/messages';
import { ARMY_PLACES, FIELD_ARMIES, WALL_ARMY } from '#warmap/army/armyRules';
import {
  C_MAP_DEPLOY,
  C_MAP_DEPLOY_LIST,
  C_MAP_DEPLOY_SWITCH,
  C_SOLDIER_DISTRIBUTE,
  HeroSoldierCmdVo,
  M_MAP_DEPLOY_LIST,
  M_SOLDIER_DISTRIBUTE,
  M_UNLOCK_DEPLOY_IDS,
  MapEmbattleCmdVo,
} from '#warmap/army/messages';
import { barracksOf, mostTroopsOf, returnSoldiers, setTroops, stockOf, takeSoldiers, troopsOf } from '../camp/soldiers';
import type { Game } from '../Game';
import { Heroes, type Team } from '../heroes/Heroes';
import { isPlaceOpen } from '../heroes/teams';
import { addToDetails, isMine } from '../map/tiles';
import { need, Refused } from '../refusal';
import { type Army, armiesOf, armyOf, defendersOfArmy, isAway, isHome, isOpen, recordOfArmy, tellArmy } from './Armies';
import { ArmyRefused } from './ArmyRefused';

const TEXT_PET_TAKEN = 14345;

// The stand-in reads a list by the model that it holds.
class SavedArmy extends C_MAP_DEPLOY {
  override heroList = [new MapEmbattleCmdVo()];
  override petPosList = [new PetQueuePosCmdVo()];
}

class SharedSoldiers extends C_SOLDIER_DISTRIBUTE {
  override list = [new HeroSoldierCmdVo()];
}

class Told {
  /** How many field armies the client knows to be open; 0 before it has entered. */
  open = 0;
}

const TEXT_WEAPON_TAKEN = 1000143;

/**
 * Takes just what a switch moves between two armies; whatever else an army has stays with it.
 */
const teamOf = ({ heroIds, godWeaponId, pets }: Army): Team => ({ heroIds, godWeaponId, pets });

export default function armies(game: Game): void {
  const heroes = () => game.state(Heroes).owned;
  const openIds = () => FIELD_ARMIES.filter((id) => isOpen(game, id));
  // The count is kept for the change handler, which compares against it to find newly opened
  // armies.
  const tellOpen = () => {
    game.state(Told).open = openIds().length;
    game.send(M_UNLOCK_DEPLOY_IDS, { ids: openIds() });
  };
  // Those who leave become 0 instead of being cut out, so the others keep their places: with hero
  // 9 leaving, [7, 9, 4] becomes [7, 0, 4]. If nobody leaves, nothing is sent.
  const dismiss = (army: Army, leaves: (heroId: number) => boolean) => {
    if (!army.heroIds.some((id) => id && leaves(id))) return;
    army.heroIds = army.heroIds.map((id) => (leaves(id) ? 0 : id));
    tellArmy(game, army);
  };

  addToDetails(game, (tile) =>
    tile.type === MapType.PLAYER && isMine(game, tile)
      ? { defendingTeam: [defendersOfArmy(game, armyOf(game, WALL_ARMY))] }
      : undefined,
  );

  game.onEnter(tellOpen);
  game.onChange(() => {
    for (const army of armiesOf(game)) dismiss(army, (id) => !heroes().has(id));
    const { open } = game.state(Told);
    // Before the player has entered, `open` is 0 and nothing is told, since entering sends the ids
    // anyway.
    if (!open || open === openIds().length) return;
    tellOpen();
    // `open` still has the old count, though `tellOpen` has stored the new one. Going from 2 to 3,
    // slice(2) gives the third id, which holds as long as armies open in the order of
    // FIELD_ARMIES.
    for (const id of openIds().slice(open)) tellArmy(game, armyOf(game, id));
  });
  game.on(C_MAP_DEPLOY_LIST, () =>
    game.send(M_MAP_DEPLOY_LIST, { embattleList: armiesOf(game).map((army) => recordOfArmy(game, army)) }),
  );

  game.on(SavedArmy, ({ embattleId, heroList, godWeaponId, petPosList }) => {
    const army = armyOf(game, embattleId.value);
    // Makes one entry for each place, in order, with 0 for an empty one. If two entries name the
    // same place, the first counts.
    const heroIds = ARMY_PLACES.map((at) => heroList.find(({ place }) => place.value === at)?.heroId ?? 0);
    const placed = heroIds.filter(Boolean);
    const others = armiesOf(game).filter((other) => other !== army);
    need(new Set(placed).size === placed.length && placed.every((id) => heroes().has(id)));
    need(
      heroIds.every((id, at) => !id || isPlaceOpen(at + 1, game.player.mainCityLv.value)),
      Refused.LEVEL,
    );
    // An order for an army that isn't home passes just if it leaves every hero in his place. Its
    // weapon and pets are then not saved, but the army is still sent back.
    need(isHome(army) || heroIds.every((id, at) => id === (army.heroIds[at] ?? 0)), ArmyRefused.AWAY);
    need(
      others.every((other) => isHome(other) || !other.heroIds.some((id) => placed.includes(id))),
      ArmyRefused.HERO_AWAY,
    );
    const isTaken = ({ sId }: { sId?: number }) => petPosList.some((place) => place.sId === sId);
    need(!others.some((other) => other.pets.some(isTaken)), TEXT_PET_TAKEN);
    // 0 stands for no weapon, so several armies may go without one.
    need(!godWeaponId.value || others.every((other) => other.godWeaponId !== godWeaponId.value), TEXT_WEAPON_TAKEN);
    // The checks are all done by now, so a refused order takes no heroes from the other armies.
    for (const other of others) dismiss(other, (id) => placed.includes(id));
    if (isHome(army)) Object.assign(army, { heroIds, godWeaponId: godWeaponId.value, pets: petPosList });
    tellArmy(game, army);
  });

  game.on(C_MAP_DEPLOY_SWITCH, ({ embattleId1, embattleId2 }) => {
    const [shown, other] = [embattleId1, embattleId2].map(({ value }) => armyOf(game, value));
    need(isHome(shown) && isHome(other), ArmyRefused.AWAY);
    // This is a new object, so overwriting `shown` in the next step doesn't change it.
    const before = teamOf(shown);
    Object.assign(shown, teamOf(other));
    Object.assign(other, before);
    // The window redraws on the army that it shows, and by then must know both.
    tellArmy(game, other);
    tellArmy(game, shown);
  });

  game.on(SharedSoldiers, ({ type: { value: type }, list }) => {
    // The stock of each barracks as it would be after the entries so far. The real stock stays
    // untouched until the whole list has passed.
    const stocks = new Map<number, number>();
    // `gain` is measured from the troops before the order, so a hero listed twice would be
    // reckoned twice from the same number.
    need(new Set(list.map(({ heroId }) => heroId)).size === list.length);
    const changes = list.map(({ heroId, soldierCount }) => {
      const hero = need(heroes().get(heroId), Refused.GONE);
      const barracks = need(barracksOf(hero));
      const gain = soldierCount - troopsOf(game, hero, type);
      need(!gain || !isAway(game, heroId, type), ArmyRefused.HERO_AWAY);
      // The ceiling binds just those who gain, so a hero who is above it can still give soldiers
      // back.
      need(soldierCount >= 0 && (gain <= 0 || soldierCount <= mostTroopsOf(game, hero)));
      // With 100 in stock, a hero going from 50 to 120 leaves 30, and a next one going from 80 to
      // 40 brings it to 70. The check runs after each entry, so returned soldiers help the entries
      // that follow, not those before.
      stocks.set(barracks, (stocks.get(barracks) ?? stockOf(game, barracks)) - gain);
      need(stocks.get(barracks)! >= 0, ArmyRefused.NO_SOLDIERS);
      return { hero, barracks, gain, soldierCount };
    });
    for (const { hero, barracks, gain, soldierCount } of changes.filter(({ gain }) => gain)) {
      if (gain > 0) takeSoldiers(game, barracks, gain);
      else returnSoldiers(game, barracks, -gain);
      setTroops(game, hero, type, soldierCount);
    }
    game.send(M_SOLDIER_DISTRIBUTE, { type });
  });
}
