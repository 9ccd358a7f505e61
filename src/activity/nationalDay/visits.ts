import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=25';

export default [
  { name: 'NationalDayMainView', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'NationalDaySelectAwardPanel', start: 'late', steps: [PAGE, 'gBtnBox'] },
] satisfies Visit[];
