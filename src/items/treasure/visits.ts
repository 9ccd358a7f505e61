/*
 * Lists the treasure screens for the tour, each with the steps that lead to it, given as component
 * paths, positions or visible texts.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'gGroupPortrait';
/**
 * Shared start of the warehouse visits, which lead through the forge.
 */
const WAREHOUSE = 'building:FORGE > gBtnEnter > gBtnWarehouse';

export default [
  { name: 'the cells of a young city', steps: [PAGE] },
  { name: 'TreasureBagPanel', start: 'late', steps: [PAGE, '395,292'] },
  { name: 'nothing fits the cell', steps: [PAGE, '395,401'] },
  {
    name: 'TreasureWarehousePanel',
    start: 'late',
    steps: [WAREHOUSE],
  },
  { name: 'TreasureWarehouseTips', start: 'late', steps: [WAREHOUSE, 'Lv.5'] },
  { name: 'TreasureReplacePanel', start: 'late', steps: [WAREHOUSE, 'Lv.5', '装备'] },
] satisfies Visit[];
