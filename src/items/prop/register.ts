import { registerTable } from '#core/config/tables';
import type {
  EquipPropConfigVo,
  EquipSuitConfigVo,
  JewelPropConfigVo,
  PropLinkFunConfigVo,
  TreasurePropConfigVo,
} from './configs';
import type { PropConfigVo } from './PropConfigVo';
import { PropManager } from './PropManager';

type Table<Row> = Readonly<Record<string, Partial<Row>>>;

registerTable('prop', (table: Table<PropConfigVo>) => PropManager.getInstance().props.parse(table));
registerTable('equip', (table: Table<EquipPropConfigVo>) => PropManager.getInstance().equips.parse(table));
registerTable('jewel', (table: Table<JewelPropConfigVo>) => PropManager.getInstance().jewels.parse(table));
registerTable('treasure', (table: Table<TreasurePropConfigVo>) => PropManager.getInstance().treasures.parse(table));
registerTable('equipSuit', (table: Table<EquipSuitConfigVo>) => PropManager.getInstance().suits.parse(table));
registerTable('propLink', (table: Table<PropLinkFunConfigVo>) => PropManager.getInstance().links.parse(table));
