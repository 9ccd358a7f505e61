/*
 * Registers the controller and the hall page on import; both hall and page go by the same campaign
 * type.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerHallPage } from '../hall/hallPages';
import { AccumulateDaysGiftController } from './AccumulateDaysGiftController';
import { AccumulateDaysGiftPanel } from './AccumulateDaysGiftPanel';

registerController(AccumulateDaysGiftController);
registerHallPage(CampaignType.ACCUMULATE_DAYT_GIFT, AccumulateDaysGiftPanel);
