/*
 * Hooks the barracks into the rest of the program when this module is loaded. The controller, the
 * windows, the parsers for the configuration tables and the jumps are each handed to a registry,
 * which uses them later. The tables end up in the one `CampManager`, and the jumps only send
 * `OPEN_CAMP_VIEW` with the building to show.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { CampAddSpeedViewNew } from './CampAddSpeedViewNew';
import { CampController } from './CampController';
import { type CampLevelRow, CampManager, type SoldierLevelRow } from './CampManager';
import type { CampQueueRow } from './CampQueueVo';
import { CampRecruitSoldiersTip } from './CampRecruitSoldiersTip';
import { CampView } from './CampView';

/**
 * Ties each window's name to its class for the type checker. The same strings are passed to
 * `registerWindow` below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'camp.CampAddSpeedViewNew': CampAddSpeedViewNew;
    'camp.CampRecruitSoldiersTip': CampRecruitSoldiersTip;
    'camp.CampView': CampView;
  }
}

/**
 * Asks for the manager when a table arrives and not while this module loads.
 */
const camps = () => CampManager.getInstance();
/**
 * Returns a handler and sends nothing yet. The event goes out when the jump is made.
 */
const enter = (buildId: number) => () => GameDispatcher.send(EventName.OPEN_CAMP_VIEW, buildId);

registerController(CampController);
registerTable('campLevel', (table: Record<string, CampLevelRow>) => camps().parseLevelConfig(table));
registerTable('campQueue', (table: Record<string, CampQueueRow>) => camps().parseQueueConfig(table));
registerTable('soldierLevel', (table: Record<string, SoldierLevelRow>) => camps().parseSoldierConfig(table));
registerWindow('camp.CampAddSpeedViewNew', CampAddSpeedViewNew);
registerWindow('camp.CampRecruitSoldiersTip', CampRecruitSoldiersTip);
registerWindow('camp.CampView', CampView);
registerJump(HandlerType.OPEN_CAMP, enter(MainCityMapId.CAMP));
registerJump(HandlerType.OPEN_INFANTRY_CAMP, enter(MainCityMapId.INFANTRY_CAMP));
registerJump(HandlerType.OPEN_CAVALRY_CAMP, enter(MainCityMapId.CAVALRY_CAMP));
