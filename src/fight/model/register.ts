/*
 * Hands the `fightModel` table to the model manager, which replaces its earlier contents.
 */
import { registerTable } from '#core/config/tables';
import { type FightModelRow, ModelManager } from './ModelManager';

registerTable('fightModel', (table: Record<string, FightModelRow>) =>
  ModelManager.getInstance().parseModelConfigData(table),
);
