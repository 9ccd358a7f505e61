/*
 * Registers the exchange controller and its window as soon as the module is loaded, and gives the
 * window's name its type.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { HeroExchangeController } from './HeroExchangeController';
import { HeroExchangePanel } from './HeroExchangePanel';

declare module '#ui/window/windows' {
  interface Windows {
    'heroExchange.HeroExchangePanel': HeroExchangePanel;
  }
}

registerController(HeroExchangeController);
registerWindow('heroExchange.HeroExchangePanel', HeroExchangePanel);
