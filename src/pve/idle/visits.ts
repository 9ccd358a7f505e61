/*
 * Lists two visits to the march that differ mainly in waiting time.
 */
import type { Visit } from '#test/tour/Visit';

const MAP = ['征战', { until: '下一城' }];

export default [
  { name: 'CityHookScene', steps: [...MAP, { wait: 7400 }] },
  { name: 'a wave falls', start: 'late', steps: [...MAP, { wait: 8350 }] },
] satisfies Visit[];
