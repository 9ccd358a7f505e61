/*
 * Lists the taps by which a tour opens each prayer window; the later entries start from the page
 * that the first one reaches.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'gBtnGameHall > 神将之路 > gBtnPray';

export default [
  { name: 'GodEquipmentPrayMainView', start: 'late', steps: ['gBtnGameHall > 神将之路', 'gBtnPray'] },
  { name: 'GodEquipmentPrayWishPanel', start: 'late', steps: [PAGE, '设置心愿'] },
  { name: 'GodEquipmentStageRewardPanel', start: 'late', steps: [PAGE, 'gBtnStage'] },
  { name: 'GodEquipmentPrayTips', start: 'late', steps: [PAGE, 'gBtnDes'] },
  { name: 'GodEquipmentPrayResultPanel', start: 'late', steps: [PAGE, 'gBtnOne', { wait: 1500 }] },
] satisfies Visit[];
