/*
 * Connects the celebration shop to the client: its controller for messages, its panel as a hall
 * page.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { CelebrationShopController } from './CelebrationShopController';
import { CelebrationShopPanel } from './CelebrationShopPanel';

registerController(CelebrationShopController);
registerHallPage(CampaignType.CELEBRATION_SHOP, CelebrationShopPanel);
