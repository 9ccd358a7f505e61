/*
 * Importing this module connects the feature to the program; it exports nothing and works through
 * its effects alone.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { CampaignType } from '#core/const/CampaignType';
import { DailyPayController } from './DailyPayController';
import { DailyPayManager, type DailyPayRow } from './DailyPayManager';
import { DailyPayView } from './DailyPayView';

registerController(DailyPayController);
// The manager is looked up when the rows are handed over, not while this module loads.
registerTable('dailyPay', (rows: Record<string, DailyPayRow>) => DailyPayManager.getInstance().parseCfg(rows));
registerHallPage(CampaignType.DAILY_PAY, DailyPayView);
