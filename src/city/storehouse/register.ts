/*
 * Connects the storehouse with the rest of the client when it is imported: the table, the
 * controller, the window and the jump are each registered once. The jump only sends a bus event,
 * and `wareHouseController` answers it by creating the window.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { WareHousePanel } from './WareHousePanel';
import type { StorehouseRow } from './WareHouseProtectCFG';
import { wareHouseController } from './wareHouseController';
import { wareHouseManager } from './wareHouseManager';

declare module '#ui/window/windows' {
  interface Windows {
    'wareHouse.WareHousePanel': WareHousePanel;
  }
}

// The manager is looked up inside the callback, so importing this module doesn't create it.
registerTable('storehouse', (table: Record<string, StorehouseRow>) =>
  wareHouseManager.getInstance().parseStoreHouseCFG(table),
);

registerController(wareHouseController);
registerWindow('wareHouse.WareHousePanel', WareHousePanel);
registerJump(HandlerType.OPEN_STOREHOUSE, () => GameDispatcher.send(EventName.OPEN_WAREHOUSE_PANEL));
