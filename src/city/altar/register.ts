import { registerTable } from '#core/config/tables';
import { type AltarAwardRow, type AltarCostRow, AltarManager } from './AltarManager';

const altar = () => AltarManager.getInstance();

registerTable('altarAward', (table: Record<string, AltarAwardRow>) => altar().parseAwardCfg(table));
registerTable('altarCost', (table: Record<string, AltarCostRow>) => altar().parseTimesCostCfg(table));
