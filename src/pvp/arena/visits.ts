/*
 * Lists the visits of a test tour through the arena's windows. Each has a name and the steps that
 * lead to a screen, mostly from the arena's cell in the building. Some also set a `start` or `gm`
 * commands to get the state they need.
 */
import type { Visit } from '#test/tour/Visit';

const ARENA = 'building:ARENA > cell:1';
/**
 * The shared tail of visits that play a fight: wait for the skip button, use it, then wait for the
 * statistics of the result.
 */
const TO_THE_END = [{ until: '跳过' }, '跳过', { until: '统计' }, { wait: 1200 }] as const;
/**
 * Gives the log entries to show; the visit to an empty log goes without it.
 */
const attacked = ['arena attack', 'arena attack'];

export default [
  { name: 'ArenaTabView', steps: [ARENA, { wait: 500 }] },
  { name: 'ReachRewardTabView', steps: [ARENA, '达标奖励'] },
  { name: 'RankRewardTabView', steps: [ARENA, '排名奖励', '赛季'] },
  { name: 'an empty log', steps: [ARENA, '战报'] },
  { name: 'ArenaRankPanel', steps: ['@OPEN_ARENA_RANK_PANEL'] },
  { name: 'the honour shop', steps: [ARENA, 'gBtnShop', { until: '求贤令' }] },
  { name: 'the leaderboard', steps: [ARENA, 'gBtnRank', { until: '榜首' }] },
  { name: 'the defence team', steps: [ARENA, 'gBtnEmbattle', 'gBtnOneKey'] },
  { name: 'ArenaPlayerDetailPanel', start: 'late', steps: [ARENA, 'gHead'] },
  { name: 'ArenaBattleListPanel', start: 'late', gm: ['set arena 0'], steps: [ARENA, 'gBtnFight'] },
  {
    name: 'FightArenaResultView',
    start: 'late',
    steps: [ARENA, 'gBtnFight', 'gBtnBattle', ...TO_THE_END],
  },
  { name: 'FightLogTabView', gm: attacked, steps: [ARENA, '战报'] },
  { name: 'a replayed defence', gm: attacked, steps: [ARENA, '战报', 'gBtnReplay', ...TO_THE_END] },
] satisfies Visit[];
