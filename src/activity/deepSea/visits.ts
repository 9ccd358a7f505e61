import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=26';

export default [
  { name: 'DeepSeaTreasureView', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'PropGridListShowPanel', start: 'late', steps: [PAGE, '高级宝藏'] },
  { name: 'DeepSeaShopPanel', start: 'late', steps: [PAGE, 'gBtnShop', { wait: 800 }] },
] satisfies Visit[];
