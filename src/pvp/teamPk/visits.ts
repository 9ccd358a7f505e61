/*
 * Lists the routes by which a tour reaches the mode's windows and pages. An entry joins a starting
 * state, namely no team, a team that is forming or one that is fighting, with the steps that lead
 * from there to the view. The steps are shared where routes begin alike, so a change to `MAIN` or
 * `HALL` moves all the routes built on it.
 */
import type { Visit } from '#test/tour/Visit';

const MAIN = 'building:ARENA > cell:3';
/**
 * The same button leads to different views: the list of teams without a team, the player's own
 * team while it is forming, and the challenges once it is fighting.
 */
const HALL = [MAIN, 'gBtnBattle'] as const;
/**
 * Waits for the skip label, taps it, waits for the text of the third fight and then 1200 more.
 */
const TO_THE_END = [{ until: '跳过' }, '跳过', { until: '第3场' }, { wait: 1200 }] as const;
const alone = { start: 'late' } as const;
const forming = { start: 'late', gm: ['set team 1'] } as const;
/**
 * The attacks leave entries for the log to show.
 */
const fighting = { start: 'late', gm: ['set team 2', 'team attack 1', 'team attack 30'] } as const;

export default [
  { name: 'the entrance', ...fighting, steps: ['building:ARENA'] },
  { name: 'TeamPKPanel', ...fighting, steps: [MAIN] },
  { name: 'TeamPKTeamInfoPanel', ...fighting, steps: [MAIN, '200,400'] },
  { name: 'TeamPKTeamOrderPanel', ...fighting, steps: [MAIN, 'gBtnSetting', 'gBtnChange1'] },
  { name: 'TeamPKChallengePanel', ...fighting, steps: HALL },
  { name: 'TeamPKLogPanel', ...fighting, steps: [MAIN, 'gBtnRecord'] },
  { name: 'TeamPKRankRewardTabView', ...fighting, steps: [MAIN, 'gBtnAward'] },
  { name: 'TeamPKStageRewardTabView', ...fighting, steps: [MAIN, 'gBtnAward', '达标奖励'] },
  { name: 'TeamPKEmbattlePanel', ...fighting, steps: [MAIN, 'gBtnEmbattle'] },
  { name: 'the team shop', ...fighting, steps: [MAIN, 'gBtnShop', { until: '求贤令' }] },
  { name: 'FightTeamPKResultView', ...fighting, steps: [...HALL, 'gBtnFight', ...TO_THE_END] },
  { name: 'without a team', ...alone, steps: [MAIN] },
  { name: 'TeamPKTeamTabView', ...alone, steps: HALL },
  { name: 'TeamPKTeamInviteTabView', ...alone, steps: [...HALL, '收到邀请'] },
  { name: 'TeamPKCreateTeamPanel', ...alone, steps: [...HALL, 'gBtnCreate'] },
  { name: 'TeamPKMyTeamTabView', ...forming, steps: HALL },
  { name: 'TeamPKTeamRenamePanel', ...forming, steps: [...HALL, 'gBtnRename'] },
  { name: 'TeamPKTeamConditionPanel', ...forming, steps: [...HALL, 'gBtnCondition', 'gGroupFight'] },
  { name: 'TeamPKMemberInfoPanel', ...forming, steps: [...HALL, 'gHead#3'] },
  { name: 'TeamPKAddPlayerPanel', ...forming, steps: [...HALL, 'gImgGrid'] },
  { name: 'TeamPKInvitePlayerTabView', ...forming, steps: [...HALL, 'gImgGrid', '邀请玩家'] },
] satisfies Visit[];
