/*
 * Importing this module registers the levy's controller and its window, and adds the window's name
 * to the typed list.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { LevyController } from './LevyController';
import { MapLevyPanel } from './MapLevyPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapLevyPanel': MapLevyPanel;
  }
}

registerController(LevyController);
registerWindow('warMap.MapLevyPanel', MapLevyPanel);
