/*
 * Makes the handbook known to the app: its controller, its config table and its window.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import type { OverlordManualRow } from './OverlordManualConfigVo';
import { OverlordManualController } from './OverlordManualController';
import { OverlordManualManager } from './OverlordManualManager';
import { OverlordManualPanel } from './OverlordManualPanel';

declare module '#ui/window/windows' {
  interface Windows {
    /**
     * Gives the window's name its type, so that `creatPanel` can be called with it.
     */
    OverlordManualPanel: OverlordManualPanel;
  }
}

registerController(OverlordManualController);
// The manager is fetched only when the table is delivered.
registerTable('overlordManual', (table: Record<string, OverlordManualRow>) =>
  OverlordManualManager.getInstance().parseConfig(table),
);
registerWindow('OverlordManualPanel', OverlordManualPanel);
