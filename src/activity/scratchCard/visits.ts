/*
 * Describes three visits for the test tour that start late and share PAGE as their first step.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:OPERATE_ACTIVITY > 刮刮乐';

export default [
  { name: 'GuaGuaLeMainPanel', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'GuaGuaLeAwardRecordTip', start: 'late', steps: [PAGE, 'gAddAwardTxt'] },
  { name: 'GuaGuaLeShopPanel', start: 'late', steps: [PAGE, 'gBtnShop', { wait: 800 }] },
] satisfies Visit[];
