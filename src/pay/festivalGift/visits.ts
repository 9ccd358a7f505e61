import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'FestivalGiftPanel', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=7'] },
  { name: 'PreferentialGiftPanel', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=8'] },
] satisfies Visit[];
