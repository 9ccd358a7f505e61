/*
 * Makes the controller and its window known on import. The window's name must match the one that
 * `MoveCityController` opens.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { MapMoveCityView } from './MapMoveCityView';
import { MoveCityController } from './MoveCityController';

declare module '#ui/window/windows' {
  interface Windows {
    'warMap.MapMoveCityView': MapMoveCityView;
  }
}

registerController(MoveCityController);
registerWindow('warMap.MapMoveCityView', MapMoveCityView);
