import type { Visit } from '#test/tour/Visit';

const start = 'late';
const gm = ['join contest'];
const ENTER = ['@SHOW_ZHENGBA', { wait: 3000 }];

export default [
  { name: 'ZhengbaMapView', start, gm, steps: ENTER },
  { name: 'the menu of an army', start, gm, steps: [...ENTER, '待命'] },
] satisfies Visit[];
