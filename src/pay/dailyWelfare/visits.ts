import type { Visit } from '#test/tour/Visit';

const OPEN = '@OPEN_WELFARE_HALL=1003';

export default [
  { name: 'DailyWelfarePackPanel', steps: [OPEN] },
  { name: 'DailyWelfarePropView', steps: [OPEN, 'gImgBox'] },
] satisfies Visit[];
