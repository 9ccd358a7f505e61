import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainCityBuffPanel', steps: ['@OPEN_MAIN_CITY_BUFF_PANEL', '免战'] },
  {
    name: 'MapTruceTipView',
    start: 'late',
    steps: ['@OPEN_MAIN_CITY_BUFF_PANEL', '免战', 'gBtnUse', '确定', { wait: 500 }, 'gBtnUse'],
  },
] satisfies Visit[];
