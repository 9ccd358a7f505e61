import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'FirstPayView', steps: ['@RIGHT_TOP_ICON_CLICK=725'] },
  { name: 'a sum that is reached', gm: ['pay 1 98'], steps: ['点击任意处继续', '@OPEN_FIRST_PAY_VIEW', '累充豪礼'] },
] satisfies Visit[];
