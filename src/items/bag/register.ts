/*
 * Makes the bag's controller and window known when it is imported, and lets `MoneyUtil` count bag
 * items through a function that asks the manager at each call.
 */
import { registerController } from '#core/app/controllers';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { registerWindow } from '#ui/window/windows';
import { BagController } from './BagController';
import { BagManager } from './BagManager';
import { BagView } from './BagView';

declare module '#ui/window/windows' {
  interface Windows {
    'bag.BagView': BagView;
  }
}

registerController(BagController);
registerWindow('bag.BagView', BagView);
MoneyUtil.countInBag = (tid) => BagManager.getInstance().getPropCountByTid(tid);
