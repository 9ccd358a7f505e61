/*
 * Registers the meals' controller, table and hall page on import. The table's rows go to the
 * manager's `parseCfg`, which drops the earlier rows before it reads the new ones.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { CampaignType } from '#core/const/CampaignType';
import { registerHallPage } from '../hall/hallPages';
import type { FoodRow } from './FoodActCfgVo';
import { FoodActControler } from './FoodActControler';
import { FoodActManager } from './FoodActManager';
import { FoodActView } from './FoodActView';

registerController(FoodActControler);
registerTable('foodAct', (rows: Record<string, FoodRow>) => FoodActManager.getInstance().parseCfg(rows));
registerHallPage(CampaignType.FOOD_ACT, FoodActView);
