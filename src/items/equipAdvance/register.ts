/*
 * Registers the controller, the window and the config rows for advancing equipment when it is
 * imported.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { EquipAdvanceController } from './EquipAdvanceController';
import { EquipAdvanceManager } from './EquipAdvanceManager';
import { EquipAdvancePanel } from './EquipAdvancePanel';

declare module '#ui/window/windows' {
  interface Windows {
    'equipAdvance.EquipAdvancePanel': EquipAdvancePanel;
  }
}

registerController(EquipAdvanceController);
registerWindow('equipAdvance.EquipAdvancePanel', EquipAdvancePanel);
// Passed as a function, so the manager isn't fetched by the import itself.
registerRows('equipAdvance', () => EquipAdvanceManager.getInstance().tiers);
