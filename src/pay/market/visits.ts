/*
 * Lists two tour stops: the market as it opens, and after three deals.
 */
import type { Visit } from '#test/tour/Visit';

const DEAL = ['gBtnRefresh', { wait: 500 }];

export default [
  { name: 'RandomShopPanel', steps: ['building:MARKET'] },
  { name: 'no free deal', start: 'late', steps: ['building:MARKET', ...DEAL, ...DEAL, ...DEAL] },
] satisfies Visit[];
