/*
 * Lists two tours: one opens the page, the other also taps `gBtnGo` and waits.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'CallGiftView', steps: ['icon:OPERATE_ACTIVITY > 招贤有礼'] },
  { name: 'the way to the calls', steps: ['icon:OPERATE_ACTIVITY > 招贤有礼', 'gBtnGo', { wait: 1000 }] },
] satisfies Visit[];
