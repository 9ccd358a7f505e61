/*
 * Hooks the season pass into the game: its controller, its tables, its two windows and one icon
 * for each season. The tables and icons are given with functions that fetch the managers only when
 * they are called.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { MergeSeasonManager, SEASON_ICONS } from '#country/season/MergeSeasonManager';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { registerLadder } from '../pass/ladderTables';
import { SeasonOrderController } from './SeasonOrderController';
import { SeasonOrderManager } from './SeasonOrderManager';
import { SeasonOrderAdvancePanel, SeasonOrderTabPanel } from './seasonOrderWindows';

declare module '#ui/window/windows' {
  interface Windows {
    'seasonOrder.SeasonOrderAdvancePanel': SeasonOrderAdvancePanel;
    'seasonOrder.SeasonOrderTabPanel': SeasonOrderTabPanel;
  }
}

registerController(SeasonOrderController);
// The order of `tasks` must be that of `SeasonTasks`, the weekly table at 0 and the season's at 1,
// because the lists are addressed by this index.
registerLadder(() => SeasonOrderManager.getInstance(), {
  levels: 'seasonOrder',
  tasks: ['seasonOrderWeeklyTask', 'seasonOrderTask'],
  extras: 'seasonOrderExtra',
});
registerWindow('seasonOrder.SeasonOrderAdvancePanel', SeasonOrderAdvancePanel);
registerWindow('seasonOrder.SeasonOrderTabPanel', SeasonOrderTabPanel);
SEASON_ICONS.forEach((_, season) => {
  // `season` is an index from 0 here, while the manager counts seasons from 1 and subtracts 1.
  // Season 3 has index 2 and gets `SEASON_ORDER_1 + 2` in both places.
  const icon = SystemIconID.SEASON_ORDER_1 + season;
  registerIcon(icon, () => MergeSeasonManager.getInstance().isShowSeasonOrderIcon(icon));
});
