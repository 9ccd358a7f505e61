import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=18';

export default [
  { name: 'NewYearBanquetPanel', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'BanquetSelectPanel', start: 'late', steps: [PAGE, 'gBtnChoose', { wait: 500 }] },
] satisfies Visit[];
