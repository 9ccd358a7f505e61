/*
 * Registers the controller that redeems gift codes and the page where they are entered.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerHallPage } from '../hall/hallPages';
import { ActivityGiftController } from './ActivityGiftController';
import { ActivityGiftView } from './ActivityGiftView';

registerController(ActivityGiftController);
registerHallPage(CampaignType.ACTIVITY, ActivityGiftView);
