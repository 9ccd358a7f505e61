import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'OnlineTimeView', gm: ['skip hours 1'], steps: ['@OPEN_WELFARE_HALL=11'] },
  { name: 'OnLineAwardBtn', gm: ['skip hours 1'], steps: ['征战', { wait: 2000 }] },
] satisfies Visit[];
