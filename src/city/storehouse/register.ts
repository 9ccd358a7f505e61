import { registerTable } from '#core/config/tables';
import type { StorehouseRow } from './WareHouseProtectCFG';
import { wareHouseManager } from './wareHouseManager';

registerTable('storehouse', (table: Record<string, StorehouseRow>) =>
  wareHouseManager.getInstance().parseStoreHouseCFG(table),
);
