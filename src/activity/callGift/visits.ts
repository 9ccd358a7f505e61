import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'CallGiftView', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=5'] },
  { name: 'the way to the calls', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=5', 'gBtnGo', { wait: 1000 }] },
] satisfies Visit[];
