import type { Visit } from '#test/tour/Visit';

const PAGE = '@SHOW_ROLE_MESSAGE';
const WAREHOUSE = '@OPEN_TREASURE_WAREHOUSE_PANEL';

export default [
  { name: 'the cells of a young city', steps: [PAGE] },
  { name: 'TreasureBagPanel', start: 'late', steps: [PAGE, '@OPEN_TREASURE_BAG_PANEL=1'] },
  { name: 'nothing fits the cell', steps: ['@OPEN_TREASURE_BAG_PANEL=3'] },
  {
    name: 'TreasureWarehousePanel',
    start: 'late',
    steps: ['@OPEN_TREASURE_BAG_PANEL=2', '装备', { wait: 500 }, WAREHOUSE],
  },
  { name: 'TreasureWarehouseTips', start: 'late', steps: [WAREHOUSE, 'Lv.5'] },
  { name: 'TreasureReplacePanel', start: 'late', steps: [WAREHOUSE, 'Lv.5', '装备'] },
] satisfies Visit[];
