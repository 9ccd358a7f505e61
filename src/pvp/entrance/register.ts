/*
 * Makes the entrance known to the app when this module is loaded: its controller, config rows,
 * window and jump. The jump opens nothing itself but sends the event for opening the panel.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { ArenaEntranceController } from './ArenaEntranceController';
import { ArenaEntranceManager } from './ArenaEntranceManager';
import { ArenaEntrancePanel } from './ArenaEntrancePanel';

declare module '#ui/window/windows' {
  interface Windows {
    'arenaEntrance.ArenaEntrancePanel': ArenaEntrancePanel;
  }
}

registerController(ArenaEntranceController);
// The table is passed as a function, so the manager isn't fetched until the rows are asked for.
registerRows('arenaEntrance', () => ArenaEntranceManager.getInstance().entries);
registerWindow('arenaEntrance.ArenaEntrancePanel', ArenaEntrancePanel);
registerJump(HandlerType.OPEN_ARENA_ENTRANCE, () => GameDispatcher.send(EventName.OPEN_ARENA_ENTRANCE_PANEL));
