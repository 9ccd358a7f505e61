/*
 * Runs on import: it registers the four fund controllers and ties each hall entry to its page.
 * Some entries also bring a condition, passed as a function so that it can be tested later,
 * against the state of that moment.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { param } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { cityLevel } from '#maincity/level/cityLevel';
import {
  BuildingFundController,
  LevelUpFundController,
  OverFundController,
  TowerInvestController,
} from './controllers';
import { BuildingFundView, LevelUpFundView } from './levelFundViews';
import { FundParam, MONTHLY_FUNDS } from './messages';
import { OverFundView } from './OverFundView';
import { isTowerOpen } from './TowerInvestManager';
import { TowerInvestView } from './TowerInvestView';

registerController(TowerInvestController);
registerController(OverFundController);
registerController(LevelUpFundController);
registerController(BuildingFundController);
registerHallPage(CampaignType.TOWER_INVEST, TowerInvestView, isTowerOpen);
registerHallPage(CampaignType.LEVEL_UP_FUND, LevelUpFundView);
registerHallPage(CampaignType.BUILDING_FUND, BuildingFundView);
// Both monthly funds share one view class. Their condition holds from the required city level on,
// that level included.
for (const entry of MONTHLY_FUNDS.keys())
  registerHallPage(entry, OverFundView, () => cityLevel() >= param(FundParam.MONTHLY_LEVEL));
