import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'FestivalGiftPanel', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=7'] },
  {
    name: 'PreferentialGiftPanel',
    gm: ['pay 37 1'],
    steps: ['点击任意处继续', '点击任意处继续', '@OPEN_OPERATE_ACTIVITY_PANEL=8'],
  },
] satisfies Visit[];
