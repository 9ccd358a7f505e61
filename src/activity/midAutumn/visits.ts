/*
 * Lists the tour's visits to the festival page and, from there, its shop.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:MID_AUTUMN > 中秋赏月';

export default [
  { name: 'MidAutumnMainView', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'MidAutumnShopPanel', start: 'late', steps: [PAGE, 'gBtnShop', { wait: 800 }] },
] satisfies Visit[];
