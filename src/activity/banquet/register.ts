/*
 * Makes the banquet known to the game as a side effect of being imported: its controller, the
 * window for choosing an award and its page among the operate activities. The interface below ties
 * the window's name to its class for the type checker.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { BanquetSelectPanel } from './BanquetSelectPanel';
import { NewYearBanquetController } from './NewYearBanquetController';
import { NewYearBanquetManager } from './NewYearBanquetManager';
import { NewYearBanquetPanel } from './NewYearBanquetPanel';

declare module '#ui/window/windows' {
  interface Windows {
    BanquetSelectPanel: BanquetSelectPanel;
  }
}

registerController(NewYearBanquetController);
registerWindow('BanquetSelectPanel', BanquetSelectPanel);
// The manager is fetched when the dot is asked for, not at registration.
registerOperatePage(OPERATE_ACTIVITY_TYPE.NEW_YEAR_BANQUET, NewYearBanquetPanel, {
  hasDot: () => NewYearBanquetManager.getInstance().isHaveFree(),
  on: EventName.UPDATE_NEW_YEAR_BANQUET_BUBBLE,
});
