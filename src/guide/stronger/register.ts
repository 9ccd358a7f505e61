/*
 * Hooks the stronger feature into the shared registries when the module is imported: config table,
 * controller, window, icon and jump. The table callback asks for the manager when it runs, and a
 * jump goes out as a bus event.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerWindow } from '#ui/window/windows';
import { registerIcon } from '../functionOpen/icons';
import { registerJump } from '../functionOpen/jumps';
import { StrongerController } from './StrongerController';
import type { AdviceRow } from './StrongerManager';
import { StrongerManager } from './StrongerManager';
import { StrongerPanel } from './StrongerPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'stronger.StrongerPanel': StrongerPanel;
  }
}

registerTable('stronger', (table: Record<string, AdviceRow>) => StrongerManager.getInstance().parseConfig(table));
registerController(StrongerController);
registerWindow('stronger.StrongerPanel', StrongerPanel);
registerIcon(SystemIconID.STRONGER);
// The first jump parameter becomes the number sent: `['2']` sends 2, while a missing or
// non-numeric one gives NaN and so 0.
registerJump(HandlerType.OPEN_STRONGER_PANEL, ([page]) =>
  GameDispatcher.send(EventName.OPEN_STRONGER_PANEL, Number(page) || 0),
);
