/*
 * Registers the window for marching orders under a name that the compiler knows.
 */
import { registerWindow } from '#ui/window/windows';
import { PowerBuyView } from './PowerBuyView';

declare module '#ui/window/windows' {
  interface Windows {
    'propShop.PowerBuyView': PowerBuyView;
  }
}

registerWindow('propShop.PowerBuyView', PowerBuyView);
