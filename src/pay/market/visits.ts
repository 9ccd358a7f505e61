import type { Visit } from '#test/tour/Visit';

const DEAL = ['gBtnRefresh', { wait: 500 }];

export default [
  { name: 'RandomShopPanel', steps: ['@OPEN_RANDOM_SHOP_PANEL'] },
  { name: 'no free deal', start: 'late', steps: ['@OPEN_RANDOM_SHOP_PANEL', ...DEAL, ...DEAL, ...DEAL] },
] satisfies Visit[];
