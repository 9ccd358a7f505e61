/*
 * Importing this module connects the controller of the daily goods to the app and their page to
 * its tab in the hall.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { CampaignHallDailyBuyController } from './CampaignHallDailyBuyController';
import { CampaignHallDailyBuyPanel } from './CampaignHallDailyBuyPanel';

registerController(CampaignHallDailyBuyController);
registerHallPage(CampaignType.LIMIT, CampaignHallDailyBuyPanel);
