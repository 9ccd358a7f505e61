/*
 * Importing this module connects the packs' controller to the app and their page to its tab in the
 * hall.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { GrowSelectController } from './GrowSelectController';
import { GrowSelectPanel } from './GrowSelectPanel';

registerController(GrowSelectController);
registerHallPage(CampaignType.GROW_SELECT, GrowSelectPanel);
