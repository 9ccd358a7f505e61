/*
 * Lists the steps by which a tour reaches each of the exchange's three views, with waits after the
 * shop is opened.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'LimitedTimeExchangeView', start: 'late', steps: ['icon:OPERATE_ACTIVITY > 限时兑换'] },
  { name: 'LimitedTimeShopView', start: 'late', steps: ['icon:OPERATE_ACTIVITY > 限时兑换', 'gBtnDo', { wait: 800 }] },
  {
    name: 'LimitedTimePropShopBuyView',
    start: 'late',
    steps: ['icon:OPERATE_ACTIVITY > 限时兑换 > gBtnDo', { wait: 800 }, '购买'],
  },
] satisfies Visit[];
