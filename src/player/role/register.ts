/*
 * Registers the role controller, and passes the `powerReply` table on to the role manager when its
 * callback is called.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { RoleController } from './RoleController';
import { RoleManager } from './RoleManager';

registerController(RoleController);
registerTable('powerReply', (table: Record<string, { settlement_cycle: number }>) =>
  RoleManager.getInstance().parsePowerReplyCfg(table),
);
