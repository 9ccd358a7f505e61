import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=20';

export default [
  { name: 'GuaGuaLeMainPanel', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'GuaGuaLeAwardRecordTip', start: 'late', steps: [PAGE, 'gAddAwardTxt'] },
  { name: 'GuaGuaLeShopPanel', start: 'late', steps: [PAGE, 'gBtnShop', { wait: 800 }] },
] satisfies Visit[];
