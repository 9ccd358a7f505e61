/*
 * Hooks the daily gifts into the client when imported: controller, table rows, window and icon.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { DailyFirstPayController } from './DailyFirstPayController';
import { DailyFirstPayManager } from './DailyFirstPayManager';
import { NewDailyFirstPayView } from './NewDailyFirstPayView';

declare module '#ui/window/windows' {
  interface Windows {
    NewDailyFirstPayView: NewDailyFirstPayView;
  }
}

registerController(DailyFirstPayController);
registerRows('dailyFirstPay', () => DailyFirstPayManager.getInstance().table);
registerWindow('NewDailyFirstPayView', NewDailyFirstPayView);
// Without any states `isHadAllGet` is false, so this condition holds before the server has sent
// them. The manager calls `updateSystemIcon` when the result changes.
registerIcon(SystemIconID.ACT_DAILY_FIRST_PAY, () => !DailyFirstPayManager.getInstance().isHadAllGet());
