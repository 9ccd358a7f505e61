import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'PandectPanel',
    steps: [
      '@SEND_MAINCITY_BUILD_UPLV={"id":1,"type":0}',
      '@SEND_CAMPQUEUE_UNLOCK={"buildId":7,"queueId":2}',
      '@SEND_CAMPQUEUE_ACTION={"buildId":7,"queueId":1,"count":600}',
      '@SEND_CAMPQUEUE_ACTION={"buildId":7,"queueId":2,"count":300}',
      'gBtnQueue',
      { wait: 6000 },
    ],
  },
  {
    name: 'the overview at its end',
    start: 'late',
    steps: ['gBtnQueue', { wait: 600 }, { drag: ['200,880', '200,100'] }, { wait: 1000 }],
  },
] satisfies Visit[];
