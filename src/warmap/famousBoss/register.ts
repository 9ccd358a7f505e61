/*
 * Connects the hunt to the program: its controller, windows, config tables and jump. The calls run
 * when the module is loaded and nothing is exported, so it has to be imported for its effect
 * alone.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { FamousBossController } from './FamousBossController';
import { FamousBossDetailPanel } from './FamousBossDetailPanel';
import { FamousBossMainPanel } from './FamousBossMainPanel';
import { FamousBossManager } from './FamousBossManager';
import { FamousBossRankAwardPanel } from './FamousBossRankAwardPanel';

/**
 * Gives each window's name its class, so that code which opens a window by name gets the right
 * type. The names must be the same as in the calls below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'famousBoss.FamousBossMainPanel': FamousBossMainPanel;
    'famousBoss.FamousBossDetailPanel': FamousBossDetailPanel;
    'famousBoss.FamousBossRankAwardPanel': FamousBossRankAwardPanel;
  }
}

registerController(FamousBossController);
registerWindow('famousBoss.FamousBossMainPanel', FamousBossMainPanel);
registerWindow('famousBoss.FamousBossDetailPanel', FamousBossDetailPanel);
registerWindow('famousBoss.FamousBossRankAwardPanel', FamousBossRankAwardPanel);
// The table is passed through a function, so the manager is fetched when that is called and not at
// import.
registerRows('famousBossTalk', () => FamousBossManager.getInstance().talks);
registerRows('famousBossEffect', () => FamousBossManager.getInstance().effects);
registerJump(HandlerType.OPEN_FAMOUS_BOSS, () => GameDispatcher.send(EventName.OPEN_FAMOUS_BOSS_PANEL));
