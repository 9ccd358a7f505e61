import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { BagController } from './BagController';
import { BagView } from './BagView';

declare module '#ui/window/windows' {
  interface Windows {
    'bag.BagView': BagView;
  }
}

registerController(BagController);
registerWindow('bag.BagView', BagView);
