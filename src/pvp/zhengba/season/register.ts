/*
 * Makes the season known to the rest of the game: its controller, its windows, the rows for its
 * lists of awards and what the HUD asks about it. All of this happens as a side effect of
 * importing the module, so there is nothing to call. The `Windows` interface gives each window's
 * name its type, and its keys have to match the names passed to `registerWindow`.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { ZhengbaMembersPanel, ZhengbaSeasonRankPanel } from './rankings';
import { ZhengbaAwardPanel } from './ZhengbaAwardPanel';
import { ZhengbaFightLogPanel } from './ZhengbaFightLogPanel';
import { ZhengbaSeasonController } from './ZhengbaSeasonController';
import { ZhengbaSeasonEntranceView } from './ZhengbaSeasonEntranceView';
import { ZhengbaSeasonManager } from './ZhengbaSeasonManager';
import { ZhengbaSeasonPanel } from './ZhengbaSeasonPanel';
import { ZhengbaShopPanel } from './ZhengbaShopPanel';

declare module '#ui/window/windows' {
  interface Windows {
    ZhengbaAwardPanel: ZhengbaAwardPanel;
    ZhengbaFightLogPanel: ZhengbaFightLogPanel;
    ZhengbaMembersPanel: ZhengbaMembersPanel;
    ZhengbaSeasonPanel: ZhengbaSeasonPanel;
    ZhengbaSeasonRankPanel: ZhengbaSeasonRankPanel;
    ZhengbaShopPanel: ZhengbaShopPanel;
  }
}

/**
 * Asks for the manager on each call, so that nothing here needs it while the module loads, and the
 * rows are read only when someone wants them.
 */
const season = () => ZhengbaSeasonManager.getInstance();

registerController(ZhengbaSeasonController);
registerRows('zhengbaTask', () => season().tasks);
registerRows('zhengbaDailyRank', () => season().dailyRankAwards);
registerRows('zhengbaSeasonRank', () => season().rankAwards);
registerWindow('ZhengbaAwardPanel', ZhengbaAwardPanel);
registerWindow('ZhengbaFightLogPanel', ZhengbaFightLogPanel);
registerWindow('ZhengbaMembersPanel', ZhengbaMembersPanel);
registerWindow('ZhengbaSeasonPanel', ZhengbaSeasonPanel);
registerWindow('ZhengbaSeasonRankPanel', ZhengbaSeasonRankPanel);
registerWindow('ZhengbaShopPanel', ZhengbaShopPanel);

hudQuestions.contest = season;
hudQuestions.makeView.contestEntrance = () => new ZhengbaSeasonEntranceView();
