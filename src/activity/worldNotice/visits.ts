/*
 * Lists tours through the notice pages: each taps the icon, then a page's name, and the last one
 * goes on to the help button.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:GAME_PLAY_NOTICE';

export default [
  { name: 'RoyalBattleNoticeTabView', start: 'late', steps: [OPEN, '皇城战'] },
  { name: 'FamousBossNoticeTabView', start: 'late', steps: [OPEN, '名将讨伐'] },
  { name: 'NanbanNoticeTabView', start: 'late', steps: [OPEN, '南蛮入侵'] },
  { name: 'VillageNoticeTabView', start: 'late', steps: [OPEN, '占领村庄'] },
  { name: 'FunIntroductionTabPanel', start: 'late', steps: [OPEN, '占领村庄', 'gBtnHelp'] },
] satisfies Visit[];
