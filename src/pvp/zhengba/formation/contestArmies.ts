/*
 * Adapts the contest's manager and controller to the interface of the shared army window. Reads go
 * straight to the manager or controller, while changes leave as events on the bus.
 */
import { TroopsType } from '#city/camp/messages';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { ArmySource } from '#hero/army/ArmySource';
import { bestHeroes } from '#hero/army/bestHeroes';
import { editedTeamOf } from '#hero/army/editedTeamOf';
import { EmbattleType } from '#hero/team/questions';
import { ZhengbaController } from '../control/ZhengbaController';
import { ZhengbaManager } from '../data/ZhengbaManager';

const ZhengbaEmbattleId = { ONE: 1, TWO: 2, THREE: 3, FOUR: 4 } as const;

/** The values for the automatic top-up in the server's messages. */
const AutoRecover = { ON: 0, OFF: 1 } as const;

const armies = () => ZhengbaManager.getInstance();

/** The four armies of the contest, as the shared army window needs them. */
export const contestArmies: ArmySource = {
  armyIds: Object.values(ZhengbaEmbattleId),
  embattleType: EmbattleType.SEASON,
  troopsType: TroopsType.CONTEST,
  // A getter, so that importing this module doesn't create the manager.
  get freeSoldiers() {
    return armies();
  },

  teamOf(armyId) {
    const army = armies().getArmyInfo(armyId);
    // An army that the server hasn't listed gets a new team, so that it can be set up like an
    // empty one.
    return army ? editedTeamOf(army, army.deployList) : armies().armies.getNewTeam(armyId);
  },
  isAway: (armyId) => !armies().getEmbattleCanChang(armyId),
  bestHeroesFor: (armyId) => bestHeroes(armies(), armyId),
  save: (embattleId, heroIds, { godWeaponId, petList }) =>
    GameDispatcher.send(EventName.SEND_ZHENGBA_EMBATTLE, { embattleId, heroIds, godWeaponId, petlist: petList }),
  saveSoldiers: (list) =>
    GameDispatcher.send(EventName.REQUEST_SAVE_SOLDIER_DISTRIBUTE, { list, type: TroopsType.CONTEST }),

  topsUp: () => ZhengbaController.getInstance().mapEmbattleAutoAddSoldier,
  // One switch serves all four armies, hence the unused army number. The flag is set before the
  // event is sent, so `topsUp` returns the new value without waiting for the server.
  setTopsUp(_armyId, isOn) {
    ZhengbaController.getInstance().mapEmbattleAutoAddSoldier = isOn;
    GameDispatcher.send(EventName.SEND_ZHENGBA_HP_AUTO_RECOVER, isOn ? AutoRecover.ON : AutoRecover.OFF);
  },
};
