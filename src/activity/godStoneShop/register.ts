/*
 * Makes the god stone shop a page of the halls.
 */
import { CampaignType } from '#core/const/CampaignType';
import { registerHallPage } from '../hall/hallPages';
import { GodStoneShopPanel } from './GodStoneShopPanel';

registerHallPage(CampaignType.GOD_STONE_SHOP, GodStoneShopPanel);
