import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_GOD_EQUIP_PRAY_MAIN_VIEW=0';

export default [
  { name: 'GodEquipmentPrayMainView', start: 'late', steps: ['@OPEN_GOD_HERO_ROAD_MAIN_PANEL', 'gBtnPray'] },
  { name: 'GodEquipmentPrayWishPanel', start: 'late', steps: [PAGE, '设置心愿'] },
  { name: 'GodEquipmentStageRewardPanel', start: 'late', steps: [PAGE, 'gBtnStage'] },
  { name: 'GodEquipmentPrayTips', start: 'late', steps: [PAGE, 'gBtnDes'] },
  { name: 'GodEquipmentPrayResultPanel', start: 'late', steps: [PAGE, 'gBtnOne', { wait: 1500 }] },
] satisfies Visit[];
