import { registerRows, registerTable } from '#core/config/tables';
import type { RowOf, ZhengbaBuildingResCfgVo, ZhengbaCityRow, ZhengbaSceneMapCfgVo } from './configs';
import { ZhengbaManager } from './ZhengbaManager';

type Table<Row> = Record<string, Row>;

const map = () => ZhengbaManager.getInstance();

registerTable('zhengbaCity', (table: Table<ZhengbaCityRow>) => map().parseCities(table));
registerTable('zhengbaBuildingRes', (table: Table<RowOf<ZhengbaBuildingResCfgVo>>) => map().parseBuildings(table));
registerTable('zhengbaScene', (table: Table<RowOf<ZhengbaSceneMapCfgVo>>) => map().parseScenes(table));
registerRows('zhengbaBuildingPos', () => map().positions);
registerRows('zhengbaArmyState', () => map().armyStates);
registerRows('zhengbaBuildingButton', () => map().buttons);
registerRows('zhengbaCityPath', () => map().paths);
