/*
 * Importing this module registers the controller, the window and the icon as a side effect. The
 * window's name stands both in the type and in the call, and the two must agree.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { LimitedTimeGiftController } from './LimitedTimeGiftController';
import { LimitedTimeGiftManager } from './LimitedTimeGiftManager';
import { LimitedTimePanel } from './LimitedTimePanel';

declare module '#ui/window/windows' {
  interface Windows {
    'limitedtimegift.LimitedTimePanel': LimitedTimePanel;
  }
}

registerController(LimitedTimeGiftController);
registerWindow('limitedtimegift.LimitedTimePanel', LimitedTimePanel);
// A function, so that the state is read when asked for and not on import.
registerIcon(SystemIconID.LIMITED_TIME_GIFT, () => !LimitedTimeGiftManager.getInstance().isAllFinsish());
