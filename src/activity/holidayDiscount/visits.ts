import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HolidayDiscountsPanel', start: 'late', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=16'] },
] satisfies Visit[];
