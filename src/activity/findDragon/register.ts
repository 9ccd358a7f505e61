/*
 * Plugs the race into the game when it is imported: its controller, its page in the hall and its
 * two windows.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { hallQuestions } from '../hall/hallQuestions';
import { FindDragonController } from './FindDragonController';
import { FindDragonManager } from './FindDragonManager';
import { FindDragonPanel } from './FindDragonPanel';
import { TreasureRankAwardPanel, TreasureRankGetRewardView } from './windows';

/**
 * Adds the two names to the known windows, so that the calls below are type-checked.
 */
declare module '#ui/window/windows' {
  interface Windows {
    TreasureRankGetRewardView: TreasureRankGetRewardView;
    TreasureRankAwardPanel: TreasureRankAwardPanel;
  }
}

registerController(FindDragonController);
registerHallPage(CampaignType.FIND_DRAGON, FindDragonPanel);
registerWindow('TreasureRankGetRewardView', TreasureRankGetRewardView);
registerWindow('TreasureRankAwardPanel', TreasureRankAwardPanel);
// The hall's controller asks this before it opens the celebration, and refuses at 0. The time is
// worked out at each call, so the answer stays current.
hallQuestions.findDragonLeft = () => FindDragonManager.getInstance().getSurplusTime();
