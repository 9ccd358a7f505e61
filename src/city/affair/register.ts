/*
 * Hooks the affairs into the client as soon as the module is loaded: the parser of their table,
 * the controller, the window and the jump. The jump only sends the open event, so the controller's
 * `mayUse` check applies to it as well.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import type { AffairRow } from './AffairConfigVo';
import { AffairController } from './AffairController';
import { AffairManager } from './AffairManager';
import { AffairPanel } from './AffairPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'affair.AffairPanel': AffairPanel;
  }
}

registerTable('affair', (table: Record<string, AffairRow>) => AffairManager.getInstance().parseConfig(table));

registerController(AffairController);
registerWindow('affair.AffairPanel', AffairPanel);
registerJump(HandlerType.OPEN_AFFAIR_PANEL, () => GameDispatcher.send(EventName.OPEN_AFFAIR_PANEL));
