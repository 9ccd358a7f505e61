/*
 * Makes the recharge controller, its window and the `rechargePicture` rows known to the game.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { RechargeController } from './RechargeController';
import { RechargeManager } from './RechargeManager';
import { RechargeView } from './RechargeView';

declare module '#ui/window/windows' {
  interface Windows {
    'recharge.RechargeView': RechargeView;
  }
}

registerController(RechargeController);
registerWindow('recharge.RechargeView', RechargeView);
// Passed as a function, so the manager is asked for its pictures only when the rows are wanted.
registerRows('rechargePicture', () => RechargeManager.getInstance().pictures);
