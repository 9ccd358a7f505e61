/*
 * Registers the controller and ties each of three config tables to the ProduceManager method that
 * parses it.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import type { GoldSpeedBand } from './goldPrice';
import { ProduceController } from './ProduceController';
import type { ProduceLvRow } from './ProduceLvCfgVo';
import { ProduceManager } from './ProduceManager';
import type { ProduceResRow } from './ProduceResVo';

/**
 * Being a function, this fetches the manager when a table is parsed and not when the module is
 * loaded.
 */
const produce = () => ProduceManager.getInstance();

registerController(ProduceController);
registerTable('goldSpeed', (table: Record<string, GoldSpeedBand>) => produce().parseGoldSpeedConfig(table));
registerTable('produceHall', (table: Record<string, ProduceResRow>) => produce().parseResConfig(table));
registerTable('produceLevel', (table: Record<string, ProduceLvRow>) => produce().parseLevelConfig(table));
