import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=32';

export default [
  { name: 'HappyTurnplateMainView', steps: [PAGE, { wait: 1500 }] },
  { name: 'HappyTurnplateBoxPanel', steps: [PAGE, '@OPEN_HAPPY_TURNPLATE_BOX_PANEL=2'] },
  { name: 'HappyTurnplateLogView', steps: [PAGE, 'gBtnLog', '全服记录'] },
] satisfies Visit[];
