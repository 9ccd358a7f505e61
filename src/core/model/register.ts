/*
 * Registers a callback that hands the rows of the zhengbaModel table to ModelManager.
 */
import { registerTable } from '../config/tables';
import { ModelManager } from './ModelManager';
import type { ModelRow } from './ZhengbaModelCfgVo';

registerTable('zhengbaModel', (table: Record<string, Partial<ModelRow>>) =>
  ModelManager.getInstance().parseModelData(table),
);
