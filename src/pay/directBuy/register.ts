/*
 * Makes direct purchase available as a side effect of being imported: its controller is
 * registered, and its panel becomes a hall page.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { DirectBuyPackController } from './DirectBuyPackController';
import { DirectBuyPackPanel } from './DirectBuyPackPanel';

registerController(DirectBuyPackController);
registerHallPage(CampaignType.DIRECT_BUY_PACK, DirectBuyPackPanel);
