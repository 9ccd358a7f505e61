/*
 * Lists the steps by which a tour reaches the draw page, the advanced odds and the shop.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:OPERATE_ACTIVITY > 深海寻宝';

export default [
  { name: 'DeepSeaTreasureView', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'PropGridListShowPanel', start: 'late', steps: [PAGE, '高级宝藏'] },
  { name: 'DeepSeaShopPanel', start: 'late', steps: [PAGE, 'gBtnShop', { wait: 800 }] },
] satisfies Visit[];
