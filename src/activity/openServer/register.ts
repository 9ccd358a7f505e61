import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { CampaignType } from '#core/const/CampaignType';
import { registerHallPage } from '../hall/hallPages';
import { CampaignHallRankController, HeroNumRankController, LevelRankController } from './rank/controllers';
import { HeroNumRankManager } from './rank/managers';
import { CampaignHallRankPanel, HeroNumRankPanel, LevelRankPanel } from './rank/pages';
import { CampaignHallLevelController, CampaignHallSelfFightController, HeroNumController } from './target/controllers';
import { CampaignHallLevelPanel, campaignHallSelfFightPanel, HeroNumPanel } from './target/pages';

registerController(CampaignHallLevelController);
registerController(CampaignHallSelfFightController);
registerController(HeroNumController);
registerController(CampaignHallRankController);
registerController(HeroNumRankController);
registerController(LevelRankController);
registerTable('heroRankWeight', (rows: Record<string, { num: number }>) =>
  HeroNumRankManager.getInstance().parseHeroQualityCfg(rows),
);
// The server's names of these two types say nothing of what they are.
registerHallPage(CampaignType.RECHARGE, CampaignHallLevelPanel);
registerHallPage(CampaignType.REBATE, CampaignHallRankPanel);
registerHallPage(CampaignType.TARGET, campaignHallSelfFightPanel);
registerHallPage(CampaignType.HERONUM, HeroNumPanel);
registerHallPage(CampaignType.HERORANK, HeroNumRankPanel);
registerHallPage(CampaignType.LEVELRANK, LevelRankPanel);
