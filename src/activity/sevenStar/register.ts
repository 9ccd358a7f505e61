/*
 * Importing this module has the effect: it registers the controller and ties the page to its
 * campaign type.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerHallPage } from '../hall/hallPages';
import { SevenStarController } from './SevenStarController';
import { SevenStarTabView } from './SevenStarTabView';

registerController(SevenStarController);
registerHallPage(CampaignType.SEVENSTAR, SevenStarTabView);
