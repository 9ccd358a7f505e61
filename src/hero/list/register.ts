/*
 * Importing this module is enough to connect the hero list to the app: its calls run once at load
 * and register the controller, both windows and a jump that opens the enter panel by event.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { HeroEnterPanel } from './HeroEnterPanel';
import { HeroListController } from './HeroListController';
import { HeroListPanel } from './HeroListPanel';

/**
 * Adds both names to the shared `Windows` type.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'hero.HeroEnterPanel': HeroEnterPanel;
    'hero.HeroListPanel': HeroListPanel;
  }
}

registerController(HeroListController);
registerWindow('hero.HeroEnterPanel', HeroEnterPanel);
registerWindow('hero.HeroListPanel', HeroListPanel);
registerJump(HandlerType.OPEN_HERO_LIST, () => GameDispatcher.send(EventName.SHOW_HERO_ENTER_PANEL));
