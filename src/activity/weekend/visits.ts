import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'WeekendWelfareMainView', gm: ['next weekday 6'], steps: ['@OPEN_WELFARE_HALL=40'] },
] satisfies Visit[];
