/*
 * Makes the defence controllers and windows known to the program. It exports nothing: the calls
 * run when the module is imported, so the import itself does the work. Each window gets a name
 * under which it is registered, and a jump leads to the city wall by way of the event bus.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { CoDefenseArmyPanel } from './allies/CoDefenseArmyPanel';
import { DeployDetailPanel } from './allies/DeployDetailPanel';
import { MapAttackedCompensateView } from './allies/MapAttackedCompensateView';
import { SelectBattleTeamNewPanel } from './choice/SelectBattleTeamNewPanel';
import { SelectBattleTeamPanel } from './choice/SelectBattleTeamPanel';
import { DefenceController } from './DefenceController';
import { DefenceWindowsController } from './DefenceWindowsController';
import { MapCityWallPanel } from './wall/MapCityWallPanel';
import { MapDefendingTeamPanel } from './wall/MapDefendingTeamPanel';

/**
 * Merges the names into the `Windows` interface of the other module, which ties each name to its
 * panel's type. This exists for the type checker alone; at run time the calls to `registerWindow`
 * count, so a new window needs an entry in both places.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapCityWallPanel': MapCityWallPanel;
    'warMap.MapDefendingTeamPanel': MapDefendingTeamPanel;
    'warMap.CoDefenseArmyPanel': CoDefenseArmyPanel;
    'warMap.DeployDetailPanel': DeployDetailPanel;
    'warMap.MapAttackedCompensateView': MapAttackedCompensateView;
    'warMap.SelectBattleTeamNewPanel': SelectBattleTeamNewPanel;
    'warMap.SelectBattleTeamPanel': SelectBattleTeamPanel;
  }
}

registerController(DefenceController);
registerController(DefenceWindowsController);
registerWindow('warMap.MapCityWallPanel', MapCityWallPanel);
registerWindow('warMap.MapDefendingTeamPanel', MapDefendingTeamPanel);
registerWindow('warMap.CoDefenseArmyPanel', CoDefenseArmyPanel);
registerWindow('warMap.DeployDetailPanel', DeployDetailPanel);
registerWindow('warMap.MapAttackedCompensateView', MapAttackedCompensateView);
registerWindow('warMap.SelectBattleTeamNewPanel', SelectBattleTeamNewPanel);
registerWindow('warMap.SelectBattleTeamPanel', SelectBattleTeamPanel);
// Sends the event instead of opening the panel, so the jump takes the same way in as other senders
// of `OPEN_CITY_WALL_DEFENSE_PANEL`.
registerJump(HandlerType.OPEN_WALL, () => GameDispatcher.send(EventName.OPEN_CITY_WALL_DEFENSE_PANEL));
