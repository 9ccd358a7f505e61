/*
 * Hooks the altar into the client as soon as the module is loaded: the parsers of its two tables,
 * the controller, the window and the jump. The jump goes through the bus event, so the
 * controller's `mayUse` check applies to it.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { AltarController } from './AltarController';
import { type AltarAwardRow, type AltarCostRow, AltarManager } from './AltarManager';
import { AltarPanel } from './AltarPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'altar.AltarPanel': AltarPanel;
  }
}

/**
 * A function, so that the manager is fetched when a table is parsed and not while this module
 * loads.
 */
const altar = () => AltarManager.getInstance();

registerTable('altarAward', (table: Record<string, AltarAwardRow>) => altar().parseAwardCfg(table));
registerTable('altarCost', (table: Record<string, AltarCostRow>) => altar().parseTimesCostCfg(table));

registerController(AltarController);
registerWindow('altar.AltarPanel', AltarPanel);
registerJump(HandlerType.OPEN_ALTAR, () => GameDispatcher.send(EventName.SHOW_ALTAR_PANEL));
