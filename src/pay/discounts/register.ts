/*
 * Connects the five discount offers to the rest of the client as a side effect of being imported.
 * Controllers and hall pages are handed over as classes, while the tables and the icon get
 * functions. `getInstance()` in those functions runs when they are called and not when they are
 * registered.
 */
import { registerHallPage } from '#activity/hall/hallPages';
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerTag } from '#engine/theme/tags';
import { registerIcon } from '#guide/functionOpen/icons';
import { BuyArea } from './BuyArea';
import {
  DayDiscountController,
  MonthlyLimitController,
  NewPlayerDiscountController,
  NewServerDiscountController,
  WeeklyDiscountController,
} from './controllers';
import { DayDiscountView } from './DayDiscountView';
import { MonthlyLimitPanel, NewServerDiscountView } from './lists';
import { DayDiscountManager, NewPlayerDiscountManager, WeeklyDiscountManager } from './managers';
import { DAILY, MONTHLY, NEW_PLAYER, NEW_SERVER, WEEKLY } from './offers';
import type { DiscountConfigVo } from './records';
import { NewPlayerDiscountView, WeeklyDiscountView } from './strips';

/**
 * Rows may leave out fields, for which `DiscountConfigVo` declares defaults.
 */
type Rows = Record<string, Partial<DiscountConfigVo>>;

registerTag('DiscountBuyArea', BuyArea);
registerController(NewPlayerDiscountController);
registerController(WeeklyDiscountController);
registerController(MonthlyLimitController);
registerController(NewServerDiscountController);
registerController(DayDiscountController);
// The key is the offer's own `entry`, so the page and the manager look for the same entry in a
// hall.
registerHallPage(NEW_PLAYER.entry, NewPlayerDiscountView);
registerHallPage(WEEKLY.entry, WeeklyDiscountView);
registerHallPage(MONTHLY.entry, MonthlyLimitPanel);
registerHallPage(NEW_SERVER.entry, NewServerDiscountView);
registerHallPage(DAILY.entry, DayDiscountView);
// Only the offers with a `ConfigVo` have a table. The monthly and new-server offers have neither.
registerTable('newPlayerDiscount', (rows: Rows) => NewPlayerDiscountManager.getInstance().table.parse(rows));
registerTable('weeklyDiscount', (rows: Rows) => WeeklyDiscountManager.getInstance().table.parse(rows));
registerTable('dayDiscount', (rows: Rows) => DayDiscountManager.getInstance().table.parse(rows));
// Asks the hall anew at each call, so the answer follows the entries it has at that moment.
registerIcon(SystemIconID.OVER_BALANCE_GIFT, () => NewPlayerDiscountManager.getInstance().isListed);
