/*
 * Importing this is enough to add the payment event's controller to the app and its page to the
 * campaign hall.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerHallPage } from '../hall/hallPages';
import { AddPayController } from './AddPayController';
import { AddPayView } from './AddPayView';

registerController(AddPayController);
registerHallPage(CampaignType.ADDPAY, AddPayView);
