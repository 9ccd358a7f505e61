/*
 * Connects the contest's configuration tables to the map's manager. Tables that need converting
 * are handed to a parser, and the others are given a collection to be filled with their rows.
 */
import { registerRows, registerTable } from '#core/config/tables';
import type { RowOf, ZhengbaBuildingResCfgVo, ZhengbaCityRow, ZhengbaSceneMapCfgVo } from './configs';
import { ZhengbaManager } from './ZhengbaManager';

type Table<Row> = Record<string, Row>;

/**
 * A function, so that the manager is fetched when a table needs it and not on import.
 */
const map = () => ZhengbaManager.getInstance();

registerTable('zhengbaCity', (table: Table<ZhengbaCityRow>) => map().tables.parseCities(table));
registerTable('zhengbaBuildingRes', (table: Table<RowOf<ZhengbaBuildingResCfgVo>>) =>
  map().tables.parseBuildings(table),
);
registerTable('zhengbaScene', (table: Table<RowOf<ZhengbaSceneMapCfgVo>>) => map().tables.parseScenes(table));
registerRows('zhengbaBuildingPos', () => map().tables.positions);
registerRows('zhengbaArmyState', () => map().tables.armyStates);
registerRows('zhengbaBuildingButton', () => map().tables.buttons);
registerRows('zhengbaCityPath', () => map().tables.paths);
