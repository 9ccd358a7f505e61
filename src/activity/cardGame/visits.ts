/*
 * Lists four tour visits as plain data. Each starts with the same page step and adds one more
 * step.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:OPERATE_ACTIVITY > 名将牌局';

export default [
  { name: 'CardGameMainView', start: 'late', steps: [PAGE, { wait: 600 }] },
  { name: 'CardGameBoxPanel', start: 'late', steps: [PAGE, 'gImgBox#2'] },
  { name: 'CardGameLevelAwardPanel', start: 'late', steps: [PAGE, 'gBtnShowAward'] },
  { name: 'CardGameTaskView', start: 'late', steps: [PAGE, '牌局任务'] },
] satisfies Visit[];
