/*
 * Lists the tour's visits to the seven-day page, its box window and the page after a payment.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:OPEN_SERVER_ACTIVITY_ICON > 七日累充';

export default [
  { name: 'SevenDayAddPayView', steps: [PAGE] },
  { name: 'SevenDayAddPayBoxView', steps: [PAGE, 'gImgBox'] },
  {
    name: 'a day that is paid',
    gm: ['pay 1 6'],
    steps: [{ until: '点击任意处继续' }, { wait: 600 }, '点击任意处继续', PAGE],
  },
] satisfies Visit[];
