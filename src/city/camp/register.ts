import { registerTable } from '#core/config/tables';
import { type CampLevelRow, CampManager, type SoldierLevelRow } from './CampManager';

const camps = () => CampManager.getInstance();

registerTable('campLevel', (table: Record<string, CampLevelRow>) => camps().parseLevelConfig(table));
registerTable('soldierLevel', (table: Record<string, SoldierLevelRow>) => camps().parseSoldierConfig(table));
