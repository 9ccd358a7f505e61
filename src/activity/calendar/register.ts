/*
 * Makes the calendar's controller, config table and window known to the game as a side effect of
 * being imported. The table is passed as a function, so the manager is fetched only when that is
 * called.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { CalendarController } from './CalendarController';
import { CalendarManager } from './CalendarManager';
import { CalendarPanel } from './CalendarPanel';

declare module '#ui/window/windows' {
  interface Windows {
    CalendarPanel: CalendarPanel;
  }
}

registerController(CalendarController);
registerRows('calendar', () => CalendarManager.getInstance().table);
registerWindow('CalendarPanel', CalendarPanel);
