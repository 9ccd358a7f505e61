/*
 * Makes the opening activities known to the program: controllers, popups, a config table and the
 * pages of the activity hall. It exports nothing, so its work is done as a side effect of being
 * imported. The names used for the popups must match those that the ranking controllers pass to
 * `creatPanel`.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { CampaignHallRankBox, HeroNumRankBox, LevelRankBox } from './rank/boxes';
import { CampaignHallRankController, HeroNumRankController, LevelRankController } from './rank/controllers';
import { HeroNumRankManager } from './rank/managers';
import { CampaignHallRankPanel, HeroNumRankPanel, LevelRankPanel } from './rank/pages';
import { CampaignHallLevelController, CampaignHallSelfFightController, HeroNumController } from './target/controllers';
import { CampaignHallLevelPanel, campaignHallSelfFightPanel, HeroNumPanel } from './target/pages';

/**
 * Extends the shared `Windows` interface, so the compiler knows the class behind a popup's name.
 * It has no effect at run time, which is why the popups are registered again below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'campaignHall.CampaignHallRankBox': CampaignHallRankBox;
    'heroNumRank.HeroNumRankBox': HeroNumRankBox;
    'levelRank.LevelRankBox': LevelRankBox;
  }
}

registerController(CampaignHallLevelController);
registerController(CampaignHallSelfFightController);
registerController(HeroNumController);
registerController(CampaignHallRankController);
registerController(HeroNumRankController);
registerController(LevelRankController);
registerWindow('campaignHall.CampaignHallRankBox', CampaignHallRankBox);
registerWindow('heroNumRank.HeroNumRankBox', HeroNumRankBox);
registerWindow('levelRank.LevelRankBox', LevelRankBox);
// Hands the points for hero quality to the ranking manager. Until that has happened the player's
// own score stays 0.
registerTable('heroRankWeight', (rows: Record<string, { num: number }>) =>
  HeroNumRankManager.getInstance().parseHeroQualityCfg(rows),
);
// `RECHARGE` and `REBATE` are the server's names for the level targets and the power ranking.
registerHallPage(CampaignType.RECHARGE, CampaignHallLevelPanel);
registerHallPage(CampaignType.REBATE, CampaignHallRankPanel);
// `TARGET` stands for the power targets here, not for targets in general.
registerHallPage(CampaignType.TARGET, campaignHallSelfFightPanel);
registerHallPage(CampaignType.HERONUM, HeroNumPanel);
// `HERONUM` above opens the hero targets, while this type opens the ranking by hero points.
registerHallPage(CampaignType.HERORANK, HeroNumRankPanel);
registerHallPage(CampaignType.LEVELRANK, LevelRankPanel);
