/*
 * Makes the payment gifts known to the game by registering their controller, window and icon when
 * the module is imported.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { FirstPayController } from './FirstPayController';
import { FirstPayManager } from './FirstPayManager';
import { FirstPayView } from './FirstPayView';

declare module '#ui/window/windows' {
  interface Windows {
    'firstpay.FirstPayView': FirstPayView;
  }
}

registerController(FirstPayController);
registerWindow('firstpay.FirstPayView', FirstPayView);
// The condition is a function, so the manager is asked at each check and not once at import.
registerIcon(SystemIconID.FIRST_PAY_ICON, () => FirstPayManager.getInstance().hasPrize);
