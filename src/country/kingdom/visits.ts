/*
 * Lists test tours through the contest's windows, each of which begins in the same state and opens
 * the contest by its icon.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * The second step waits for the caption of the ranking tab, which one tour taps next.
 */
const OPEN = ['icon:STRONGEST_COUNTRY', { until: '阶段排行' }];
const running = { start: 'late', gm: ['skip days 5'] } as const;

export default [
  { name: 'the strongest kingdom', ...running, steps: OPEN },
  { name: "a stage's ranking", ...running, steps: [...OPEN, '阶段排行', { wait: 500 }] },
  { name: 'StrongestKingdomRankPanel', ...running, steps: [...OPEN, 'gBtnRank', { wait: 500 }] },
  { name: 'StrongestKingdomRankAwardPanel', ...running, steps: [...OPEN, 'gBtnAward', { wait: 500 }] },
  { name: "the nation's awards", ...running, steps: [...OPEN, 'gBtnAward', '国家'] },
] satisfies Visit[];
