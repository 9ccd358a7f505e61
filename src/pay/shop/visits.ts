/*
 * Describes, as data for the tour, how to reach the shop's windows: a visit names its goal and
 * lists the steps to it, with pauses where a window needs time to open.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'PropShopPanel', steps: ['icon:MALL_ICON', { wait: 1000 }] },
  { name: 'PropShopBuyView', steps: ['icon:MALL_ICON', { wait: 1000 }, '购买'] },
  { name: 'PropShopRefreshTabView', steps: ['@OPEN_PROPSHOPREFRESH_PANEL', { wait: 1000 }] },
  { name: 'soul jade', start: 'late', steps: ['gBtnBag > 将魂 > gBtnAction > gBtnShop', { wait: 1000 }] },
  {
    name: 'PropShopUseView',
    gm: ['add gold 1'],
    steps: [{ clear: true }, 'gBtnHero > cell:2010 > 升级 > gBtnLvUp', { wait: 500 }, 'gBtnLvUp', { wait: 500 }],
  },
] satisfies Visit[];
