/*
 * Lists the visits of the tour to the contest's windows and tabs. Each starts late in the game and
 * opens the panel by its icon; most then tap on to another view, and the closing wait gives that
 * view time to fill.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:STRONGEST_ARMY';

export default [
  { name: 'StrongestArmyPanel', start: 'late', steps: [OPEN, { wait: 500 }] },
  { name: "the server's goals", start: 'late', steps: [OPEN, '本服目标', { wait: 500 }] },
  { name: 'StrongestArmyRankPanel', start: 'late', steps: [OPEN, 'gBtnRank', { wait: 500 }] },
  { name: 'the players of all servers', start: 'late', steps: [OPEN, 'gBtnRank', '全服排行', { wait: 500 }] },
  { name: 'the servers', start: 'late', steps: [OPEN, 'gBtnRank', '区服排行', { wait: 500 }] },
  { name: 'StrongestArmyRankAwardPanel', start: 'late', steps: [OPEN, 'gBtnAward', { wait: 500 }] },
  { name: 'StrongestArmyMyScoreView', start: 'late', steps: [OPEN, 'gBtnMyScore', { wait: 500 }] },
] satisfies Visit[];
