/*
 * Makes the market known to the app when loaded: its controller, its window and its jump. The
 * window's name must match the one that RandomShopController opens and closes.
 */
import { registerController } from '#core/app/controllers';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { RandomShopController } from './RandomShopController';
import { RandomShopPanel } from './RandomShopPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'randomShop.RandomShopPanel': RandomShopPanel;
  }
}

registerController(RandomShopController);
registerWindow('randomShop.RandomShopPanel', RandomShopPanel);
registerJump(HandlerType.OPEN_RANDOM_SHOP, () => RandomShopController.getInstance().openPanel());
