/*
 * Importing this module registers the controller and the window; the declaration adds the window's
 * name to the typed list.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { OutLineController } from './OutLineController';
import { OutLinePanel } from './OutLinePanel';

declare module '#ui/window/windows' {
  interface Windows {
    'outLine.OutLinePanel': OutLinePanel;
  }
}

registerController(OutLineController);
registerWindow('outLine.OutLinePanel', OutLinePanel);
