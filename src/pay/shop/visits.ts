import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'PropShopPanel', steps: ['@BOTTOM_ICON_CLICK=633', { wait: 1000 }] },
  { name: 'PropShopBuyView', steps: ['@OPEN_PROPSHOP_VIEW', { wait: 1000 }, '购买'] },
  { name: 'PropShopRefreshTabView', steps: ['@OPEN_PROPSHOPREFRESH_PANEL', { wait: 1000 }] },
  { name: 'soul jade', start: 'late', steps: ['@OPEN_PROPSHOP_VIEW=10', { wait: 1000 }] },
  {
    name: 'PropShopUseView',
    start: 'late',
    steps: ['@OPEN_PROP_SHOP_USE_VIEW={"list":[110031,110032,110033,110034]}'],
  },
] satisfies Visit[];
