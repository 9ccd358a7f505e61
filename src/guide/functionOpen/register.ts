/*
 * Passes the table `functionOpen` to the manager, which is fetched when the callback runs.
 */
import { registerTable } from '#core/config/tables';
import type { SystemOpenRow } from './SystemOpenConfigVo';
import { SystemOpenManager } from './SystemOpenManager';

registerTable('functionOpen', (table: Record<string, Partial<SystemOpenRow>>) =>
  SystemOpenManager.getInstance().parseData(table),
);
