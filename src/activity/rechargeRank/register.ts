/*
 * Makes the ranking known to the app when it is imported: its controller, its page in the campaign
 * hall and its two award windows. Nothing is exported, so the import's side effects are all that
 * counts.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { RechargeRankController } from './RechargeRankController';
import { RechargeRankPanel } from './RechargeRankPanel';
import { RechargeRankAwardPanel, RechargeRankGetRewardView } from './windows';

/**
 * Adds the windows' names to the shared type, so that each name is tied to its class.
 */
declare module '#ui/window/windows' {
  interface Windows {
    RechargeRankGetRewardView: RechargeRankGetRewardView;
    RechargeRankAwardPanel: RechargeRankAwardPanel;
  }
}

registerController(RechargeRankController);
registerHallPage(CampaignType.RECHARGE_RANK, RechargeRankPanel);
registerWindow('RechargeRankGetRewardView', RechargeRankGetRewardView);
registerWindow('RechargeRankAwardPanel', RechargeRankAwardPanel);
