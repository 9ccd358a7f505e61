/*
 * Lists, for each window of the turnplate activity, the steps by which a tour opens it.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:OPERATE_ACTIVITY > 欢乐转盘';

export default [
  { name: 'HappyTurnplateMainView', steps: [PAGE, { wait: 1500 }] },
  { name: 'HappyTurnplateBoxPanel', steps: [PAGE, 'gImgBox#2'] },
  { name: 'HappyTurnplateLogView', steps: [PAGE, 'gBtnLog', '全服记录'] },
] satisfies Visit[];
