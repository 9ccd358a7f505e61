/*
 * Makes the hero details available to the game as a side effect of its import, and types the
 * window's name.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { HeroDetailsController } from './HeroDetailsController';
import { HeroDetailsView } from './HeroDetailsView';

declare module '#ui/window/windows' {
  interface Windows {
    'heroPub.HeroDetailsView': HeroDetailsView;
  }
}

registerController(HeroDetailsController);
registerWindow('heroPub.HeroDetailsView', HeroDetailsView);
