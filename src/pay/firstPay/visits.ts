/*
 * Lists two tours of the window, without and with a payment.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'FirstPayView', steps: ['icon:FIRST_PAY_ICON'] },
  { name: 'a sum that is reached', gm: ['pay 1 98'], steps: ['点击任意处继续', 'icon:FIRST_PAY_ICON', '累充豪礼'] },
] satisfies Visit[];
