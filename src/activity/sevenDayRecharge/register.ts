/*
 * Makes the seven-day payment event known to the app by registering its controller, its box window
 * and its hall page when this module is loaded.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { SevenDayAddPayBoxView } from './SevenDayAddPayBoxView';
import { SevenDayAddPayController } from './SevenDayAddPayController';
import { SevenDayAddPayView } from './SevenDayAddPayView';

/**
 * The name has to match the one in `registerWindow` and in the controller's `creatPanel` call.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'sevenDayAddPay.SevenDayAddPayBoxView': SevenDayAddPayBoxView;
  }
}

registerController(SevenDayAddPayController);
registerWindow('sevenDayAddPay.SevenDayAddPayBoxView', SevenDayAddPayBoxView);
registerHallPage(CampaignType.SEVENPAY, SevenDayAddPayView);
