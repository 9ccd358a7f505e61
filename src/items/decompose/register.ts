/*
 * Makes the controller and the panel known when this module is loaded. The controller opens the
 * panel by the name given here.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { EquipDecomposePanel } from './EquipDecomposePanel';
import { EquipDecompseController } from './EquipDecompseController';

declare module '#ui/window/windows' {
  interface Windows {
    'equipdecompose.EquipDecomposePanel': EquipDecomposePanel;
  }
}

registerController(EquipDecompseController);
registerWindow('equipdecompose.EquipDecomposePanel', EquipDecomposePanel);
