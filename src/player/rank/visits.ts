/*
 * Lists the rank windows and their states for a tour, each with the steps that lead there.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:MILITARY_RANK';

/**
 * The drag goes 240 to the left, which turns to the next rank.
 */
export default [
  { name: 'MilitaryRankSystemPanel', steps: [OPEN] },
  { name: 'a higher rank', steps: [OPEN, { drag: ['420,330', '180,330'] }, { wait: 400 }] },
  { name: 'MilitaryRankSalaryEveryDayPanel', steps: [OPEN, '每日俸禄'] },
  { name: 'MilitaryRankSalaryPanel', gm: ['set rank 12'], steps: [OPEN, 'gBtnAll'] },
  { name: 'the highest rank', gm: ['set rank 20'], steps: [OPEN] },
] satisfies Visit[];
