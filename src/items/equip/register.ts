/*
 * Hooks the equipment system into the app as a side effect of being imported: its controller, its
 * window, two config tables and two tags.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { registerTag } from '#engine/theme/tags';
import { registerWindow } from '#ui/window/windows';
import { EquipJewelGrid } from './EquipJewelGrid';
import { EquipJewelItemView } from './EquipJewelItemView';
import { EquipSystemController } from './EquipSystemController';
import { EquipSystemManager } from './EquipSystemManager';
import { EquipSystemPanel } from './EquipSystemPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'equipSystem.EquipSystemPanel': EquipSystemPanel;
  }
}

registerController(EquipSystemController);
registerWindow('equipSystem.EquipSystemPanel', EquipSystemPanel);
// Hands over a function instead of the table, so importing this module doesn't itself fetch the
// manager; `registerRows` decides when that happens.
registerRows('equipStrengthen', () => EquipSystemManager.getInstance().levels);
registerRows('equipFuse', () => EquipSystemManager.getInstance().fuses);
registerTag('EquipJewelGrid', EquipJewelGrid);
registerTag('EquipJewelItemView', EquipJewelItemView);
