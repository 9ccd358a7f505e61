/*
 * Adapts the armies of the world map to the `ArmySource` interface, through which the shared army
 * window works with them. Questions about armies and heroes go to `WarfareManager`, while saving
 * goes out as events on `GameDispatcher`.
 */
import { TroopsType } from '#city/camp/messages';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { ArmySource } from '#hero/army/ArmySource';
import { editedTeamOf } from '#hero/army/editedTeamOf';
import { EmbattleType } from '#hero/team/questions';
import { RoleManager } from '#player/role/RoleManager';
import { MapConst } from '../tile/MapConst';
import { WALL_ARMY } from './armyRules';
import { WarfareController } from './WarfareController';
import { WarfareManager } from './WarfareManager';

const WarfareEmbattleId = {
  WARFRAE_ONE: 1,
  WARFRAE_TWO: 2,
  WARFRAE_THREE: 3,
  WARFRAE_FOUR: 4,
  WARFRAE_DEF_ONE: WALL_ARMY,
} as const;

const armies = () => WarfareManager.getInstance();

/** The four armies of the field and that of the wall, as the shared army window needs them. */
export const mapArmies: ArmySource = {
  armyIds: Object.values(WarfareEmbattleId),
  embattleType: EmbattleType.WORLD_MAP,
  troopsType: TroopsType.WORLD,
  // A getter, so that the manager is fetched on use and not while this object is built at import.
  get freeSoldiers() {
    return armies();
  },

  teamOf(armyId) {
    const army = armies().getEmbattleVoById(armyId);
    return army && editedTeamOf(army, army.heroList);
  },
  // The strict comparison matters: an unknown army yields undefined, which does not count as away.
  isAway: (armyId) => armies().getEmbattleVoById(armyId)?.isLeisure === false,
  bestHeroesFor: (armyId) => armies().getEmbattleAllHeroList(armyId),
  save: (embattleId, heroIds, { godWeaponId, petList }) =>
    GameDispatcher.send(EventName.SEND_MAP_EMBATTLE, { embattleId, heroIds, godWeaponId, petlist: petList }),
  saveSoldiers: (list) => GameDispatcher.send(EventName.REQUEST_SAVE_SOLDIER_DISTRIBUTE, { list }),

  topsUp: (armyId) =>
    MapConst.isCityDefendTeam(armyId)
      ? RoleManager.selfPlayerVo.cityWallIsAutoSup
      : WarfareController.getInstance().mapEmbattleAutoAddSoldier,
  // The wall keeps its switch in the player's data and announces a change by an event. The other
  // armies share a single switch on the controller, so turning it on for army 2 also turns it on
  // for army 1.
  setTopsUp(armyId, isOn) {
    if (MapConst.isCityDefendTeam(armyId)) {
      RoleManager.selfPlayerVo.cityWallIsAutoSup = isOn;
      GameDispatcher.send(EventName.CITY_WALL_AUTO_SUP_CHANGE, isOn);
    } else WarfareController.getInstance().mapEmbattleAutoAddSoldier = isOn;
  },
};
