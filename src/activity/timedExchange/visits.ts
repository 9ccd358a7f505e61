import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'LimitedTimeExchangeView', start: 'late', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=1'] },
  { name: 'LimitedTimeShopView', start: 'late', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=1', 'gBtnDo', { wait: 800 }] },
  {
    name: 'LimitedTimePropShopBuyView',
    start: 'late',
    steps: ['@OPEN_LIMITED_TIME_SHOP_VIEW', { wait: 800 }, '购买'],
  },
] satisfies Visit[];
