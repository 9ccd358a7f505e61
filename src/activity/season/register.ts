/*
 * Puts the season in place when it is imported: its controllers, its pages in the hall and its two
 * reward windows. All of this happens as a side effect, so the import itself is what makes the
 * season available. It also tells the hall when each of the five activities ends.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { hallQuestions } from '../hall/hallQuestions';
import { SeasonFirstRechargeController } from './firstRecharge/SeasonFirstRechargeController';
import { SeasonFirstRechargeManager } from './firstRecharge/SeasonFirstRechargeManager';
import { SeasonFirstRechargeView } from './firstRecharge/SeasonFirstRechargeView';
import { SeasonLoginController } from './login/SeasonLoginController';
import { SeasonLoginManager } from './login/SeasonLoginManager';
import { SeasonLoginView } from './login/SeasonLoginView';
import { SeasonPreferenceController } from './preference/SeasonPreferenceController';
import { SeasonPreferenceManager } from './preference/SeasonPreferenceManager';
import { SeasonPreferenceView } from './preference/SeasonPreferenceView';
import { SeasonReturnView } from './rebate/SeasonReturnView';
import { seasonReturnController } from './rebate/seasonReturnController';
import { seasonReturnManager } from './rebate/seasonReturnManager';
import { SeasonSuperRichController } from './superRich/SeasonSuperRichController';
import { SeasonSuperRichManager } from './superRich/SeasonSuperRichManager';
import { SeasonSuperRichView } from './superRich/SeasonSuperRichView';
import { SeasonSuperRichGetAwardView, SeasonSuperRichRankAwardPanel } from './superRich/windows';

/**
 * Makes the two names and their classes known to the type checker. It has no effect at runtime,
 * where the calls of `registerWindow` below are needed as well.
 */
declare module '#ui/window/windows' {
  interface Windows {
    SeasonSuperRichGetAwardView: SeasonSuperRichGetAwardView;
    SeasonSuperRichRankAwardPanel: SeasonSuperRichRankAwardPanel;
  }
}

registerController(SeasonFirstRechargeController);
registerController(SeasonLoginController);
registerController(SeasonPreferenceController);
registerController(seasonReturnController);
registerController(SeasonSuperRichController);
registerHallPage(CampaignType.SEASON_FIRST_PAY, SeasonFirstRechargeView);
registerHallPage(CampaignType.SEASOON_LOGIN, SeasonLoginView);
// `goToShop` in `SeasonPage` opens the hall with this type, so the buttons of the other pages
// depend on this entry.
registerHallPage(CampaignType.SEASON_PREFERENCE, SeasonPreferenceView);
registerHallPage(CampaignType.SEASON_RETURN, SeasonReturnView);
registerHallPage(CampaignType.SEASON_SUPER_RICH, SeasonSuperRichView);
registerWindow('SeasonSuperRichGetAwardView', SeasonSuperRichGetAwardView);
registerWindow('SeasonSuperRichRankAwardPanel', SeasonSuperRichRankAwardPanel);

// A function and not a fixed list, since the end times are unknown until the server's messages
// arrive and have to be read at each call.
hallQuestions.seasonEnds = () => [
  SeasonFirstRechargeManager.getInstance().getEndTime(),
  SeasonLoginManager.getInstance().getEndTime(),
  SeasonPreferenceManager.getInstance().getEndTime(),
  seasonReturnManager.getInstance().getEndTime(),
  SeasonSuperRichManager.getInstance().getEndTime(),
];
