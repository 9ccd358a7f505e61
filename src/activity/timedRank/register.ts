/*
 * Importing this module makes the contest windows usable: it types three window names, then
 * registers the controller and a view class under each name. The keys in `Windows` and the strings
 * passed to `registerWindow` have to match, so renaming a window means changing both.
 */
import { registerController } from '#core/app/controllers';
import { registerWindow } from '#ui/window/windows';
import { CampaignTimeRankController } from './CampaignTimeRankController';
import { CampaignTimeRankListView } from './CampaignTimeRankListView';
import { CampaignTimeRankPrizeView } from './CampaignTimeRankPrizeView';
import { CampaignTimeRankView } from './CampaignTimeRankView';

declare module '#ui/window/windows' {
  interface Windows {
    'campaignHall.CampaignTimeRankView': CampaignTimeRankView;
    'campaignHall.CampaignTimeRankPrizeView': CampaignTimeRankPrizeView;
    'campaignHall.CampaignTimeRankListView': CampaignTimeRankListView;
  }
}

registerController(CampaignTimeRankController);
registerWindow('campaignHall.CampaignTimeRankView', CampaignTimeRankView);
registerWindow('campaignHall.CampaignTimeRankPrizeView', CampaignTimeRankPrizeView);
registerWindow('campaignHall.CampaignTimeRankListView', CampaignTimeRankListView);
