import type { Visit } from '#test/tour/Visit';

const SLID_IN = { wait: 900 };

export default [
  { name: 'CampView', steps: ['@OPEN_CAMP_VIEW=15', SLID_IN] },
  {
    name: 'two orders',
    steps: [
      '@OPEN_CAMP_VIEW=7',
      SLID_IN,
      'gBtnRecruit',
      { wait: 500 },
      '@SEND_CAMPQUEUE_UNLOCK={"buildId":7,"queueId":2}',
      { wait: 500 },
      'gBtnRecruit',
    ],
  },
  { name: 'CampAddSpeedViewNew', steps: ['@OPEN_CAMP_VIEW=14', SLID_IN, 'gBtnRecruit', 'gBtnSpeed'] },
  {
    name: 'CampSpeedItemBatchUseView',
    start: 'late',
    steps: ['@OPEN_CAMP_VIEW=14', SLID_IN, 'gBtnRecruit', 'gBtnSpeed', 'gBtnBatch'],
  },
  { name: 'CampRecruitSoldiersTip', steps: ['@OPEN_CAMP_RECRUIT_SOLDIERS_TIP={"buildId":15}'] },
] satisfies Visit[];
