/*
 * Lists the steps by which a test tour reaches the activity's page and its award window.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:NATIONAL_DAY > 国庆连灯';

export default [
  { name: 'NationalDayMainView', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'NationalDaySelectAwardPanel', start: 'late', steps: [PAGE, 'gBtnBox'] },
] satisfies Visit[];
