/*
 * Makes the war token known to the app as a side effect of being loaded: its controller, its page
 * in the campaign hall and its window for advancing. The declaration ties the window's name to its
 * class.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { KingdomRewardAdvancePanel, KingdomWarRewardPanel } from './KingdomWarRewardPanel';
import { kingdomWarTokenController } from './kingdomWarTokenController';

declare module '#ui/window/windows' {
  interface Windows {
    'warToken.KingdomRewardAdvancePanel': KingdomRewardAdvancePanel;
  }
}

registerController(kingdomWarTokenController);
registerHallPage(CampaignType.KINGDON_WAR_TOKEN, KingdomWarRewardPanel);
registerWindow('warToken.KingdomRewardAdvancePanel', KingdomRewardAdvancePanel);
