/*
 * Lists the steps by which the tour reaches the page and its four windows. Each visit opens the
 * page first, and each ends with a wait.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:ROMANTIC_QIXI_FESTIVAL > 七夕乞巧';

export default [
  { name: 'RomanticNeedleworkView', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'RomanticSelectAwardPanel', start: 'late', steps: [PAGE, 'gImgAdd', { wait: 500 }] },
  { name: 'RomanticNormalAwardTip', start: 'late', steps: [PAGE, 'gBtnSearch', { wait: 500 }] },
  { name: 'RomanticStageAwardPanel', start: 'late', steps: [PAGE, 'gBtnBox', { wait: 500 }] },
  { name: 'RomanticShopPanel', start: 'late', steps: [PAGE, 'gBtnShop', { wait: 800 }] },
] satisfies Visit[];
