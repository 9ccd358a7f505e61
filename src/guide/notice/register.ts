/*
 * Hooks the notices into the program on import: the controller, the window and the table.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { registerWindow } from '#ui/window/windows';
import { FunctionNoticeController } from './FunctionNoticeController';
import { FunctionNoticeManager } from './FunctionNoticeManager';
import { FunctionNoticePanel } from './FunctionNoticePanel';
import type { FunctionNoticeRow } from './FunctionNoticeVo';

declare module '#ui/window/windows' {
  interface Windows {
    /**
     * This name has to match the one given to `registerWindow` below.
     */
    FunctionNoticePanel: FunctionNoticePanel;
  }
}

registerController(FunctionNoticeController);
registerWindow('FunctionNoticePanel', FunctionNoticePanel);
// The manager stores the table as it comes and builds the notices from it on demand.
registerTable('functionNotice', (table: Record<string, FunctionNoticeRow>) =>
  FunctionNoticeManager.getInstance().parseFunctionNoticeCfg(table),
);
