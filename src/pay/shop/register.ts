import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { PropShopController } from './PropShopController';
import { PropShopUseView } from './PropShopUseView';

declare module '#ui/window/windows' {
  interface Windows {
    'propShop.PropShopUseView': PropShopUseView;
  }
}

registerController(PropShopController);
registerWindow('propShop.PropShopUseView', PropShopUseView);
