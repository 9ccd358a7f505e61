import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'QueueSpeedItemBatchUseView',
    steps: ['@OPEN_BUILD_UP_GRADE={"id":1}', 'gBtnStudy', '@OPEN_SPEED_UP_PANEL_NEW=1', 'gBtnBatch'],
  },
] satisfies Visit[];
