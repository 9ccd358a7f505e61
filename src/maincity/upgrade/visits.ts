import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'BuildDetailsView', steps: ['@OPEN_BUILD_UP_GRADE={"id":6}', { until: '仓库' }] },
  { name: 'ProduceUpLevelPanel', steps: ['@OPEN_PRODUCE_UPLEVEL_PANEL={"id":1001}'] },
  { name: 'finish for gold', steps: ['@OPEN_BUILD_UP_GRADE={"id":1}', 'gBtnComplete', { until: '确定' }] },
] satisfies Visit[];
