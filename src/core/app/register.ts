/*
 * Registers, on import, the callback that passes the newcomers' table to `SceneManager`.
 */
import { registerTable } from '../config/tables';
import type { NewcomerBuffRow } from './NewcomerBuffVo';
import { SceneManager } from './SceneManager';

registerTable('newcomerBuff', (table: Record<string, NewcomerBuffRow>) => SceneManager.getInstance().parseData(table));
