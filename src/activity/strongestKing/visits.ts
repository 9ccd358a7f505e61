/*
 * Lists the tour's visits to the contest: each opens the window by its icon, goes on to a page or
 * further window if one is named, and waits a moment.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:STRONGEST_KING';

export default [
  { name: 'StrongestKingPanel', start: 'late', steps: [OPEN, { wait: 500 }] },
  { name: "a stage's ranking", start: 'late', steps: [OPEN, '阶段排行', { wait: 500 }] },
  { name: "a stage's awards", start: 'late', steps: [OPEN, '阶段奖励', { wait: 500 }] },
  { name: 'StrongestKingRankPanel', start: 'late', steps: [OPEN, 'gBtnRank', { wait: 500 }] },
  { name: 'StrongestKingRankAwardPanel', start: 'late', steps: [OPEN, 'gBtnAward', { wait: 500 }] },
] satisfies Visit[];
