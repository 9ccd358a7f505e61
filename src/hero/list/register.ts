import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { HeroEnterPanel } from './HeroEnterPanel';
import { HeroListController } from './HeroListController';
import { HeroListPanel } from './HeroListPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'hero.HeroEnterPanel': HeroEnterPanel;
    'hero.HeroListPanel': HeroListPanel;
  }
}

registerController(HeroListController);
registerWindow('hero.HeroEnterPanel', HeroEnterPanel);
registerWindow('hero.HeroListPanel', HeroListPanel);
