import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'PropShopPanel', steps: ['icon:MALL_ICON', { wait: 1000 }] },
  { name: 'PropShopBuyView', steps: ['icon:MALL_ICON', { wait: 1000 }, '购买'] },
  { name: 'PropShopRefreshTabView', steps: ['@OPEN_PROPSHOPREFRESH_PANEL', { wait: 1000 }] },
  { name: 'soul jade', start: 'late', steps: ['gBtnBag > 将魂 > gBtnAction > gBtnShop', { wait: 1000 }] },
  {
    name: 'PropShopUseView',
    start: 'late',
    steps: ['@OPEN_PROP_SHOP_USE_VIEW={"list":[110031,110032,110033,110034]}'],
  },
] satisfies Visit[];
