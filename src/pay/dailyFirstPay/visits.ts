import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'NewDailyFirstPayView', steps: ['@RIGHT_TOP_ICON_CLICK=726'] },
  { name: 'a gift that is earned', gm: ['pay 1 30'], steps: ['点击任意处继续', '@RIGHT_TOP_ICON_CLICK=726', '30元礼'] },
] satisfies Visit[];
