/*
 * Registers the controller and both award windows as soon as it is imported, and adds the window
 * names to the `Windows` type so that each name yields its class.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { ChapterAwardRecView } from './ChapterAwardRecView';
import { CityAwardController } from './CityAwardController';
import { CityPassAwardView } from './CityPassAwardView';

declare module '#ui/window/windows' {
  interface Windows {
    'map.ChapterAwardRecView': ChapterAwardRecView;
    'map.CityPassAwardView': CityPassAwardView;
  }
}

registerController(CityAwardController);
registerWindow('map.ChapterAwardRecView', ChapterAwardRecView);
registerWindow('map.CityPassAwardView', CityPassAwardView);
