/*
 * Importing this module registers the controller and the window of chance meetings, and adds the
 * window's name to the typed window map.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { RandEventController } from './RandEventController';
import { RandEventPanel } from './RandEventPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'randEvent.RandEventPanel': RandEventPanel;
  }
}

registerController(RandEventController);
registerWindow('randEvent.RandEventPanel', RandEventPanel);
