import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=27';

export default [
  { name: 'CardGameMainView', start: 'late', steps: [PAGE, { wait: 600 }] },
  { name: 'CardGameBoxPanel', start: 'late', steps: [PAGE, '@OPEN_CARD_GAME_STAGE_AWARD_PANEL=1'] },
  { name: 'CardGameLevelAwardPanel', start: 'late', steps: [PAGE, 'gBtnShowAward'] },
  { name: 'CardGameTaskView', start: 'late', steps: [PAGE, '牌局任务'] },
] satisfies Visit[];
