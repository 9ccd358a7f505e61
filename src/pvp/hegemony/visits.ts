/*
 * Describes the screens of the feature for an automated tour. Each visit names a screen, the world
 * to start from, commands that prepare it where needed, and the steps that lead there.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * Leads to the main window, so every route except that of the entrance begins with it.
 */
const MAIN = 'building:ARENA > cell:2';
const start = 'late';
const ready = ['hegemony teams', 'hegemony attack', 'hegemony attack 150'];
/**
 * Skips through a fight: waits for the skip button, taps it, waits for the third bout and leaves
 * 2500 for what follows.
 */
const TO_THE_END = [{ until: '跳过' }, '跳过', { until: '第3场' }, { wait: 2500 }] as const;

export default [
  { name: 'the entrance', start, steps: ['building:ARENA'] },
  { name: 'HegemonyPanel', start, steps: [MAIN, { wait: 500 }] },
  { name: 'HegemonyPlayerInfoPanel', start, steps: [MAIN, '300,310', { until: '第3队' }] },
  { name: 'HegemonyRankRewardPanel', start, steps: [MAIN, 'gBtnAward'] },
  { name: 'the shop', start, steps: [MAIN, 'gBtnShop', { until: '求贤令' }] },
  { name: 'the help', start, steps: [MAIN, 'gBtnDesc'] },
  { name: 'an empty log', start, steps: [MAIN, 'gBtnRecord'] },
  { name: 'HegemonyChallengePanel', start, gm: ready, steps: [MAIN, 'gBtnBattle'] },
  { name: 'HegemonyDefenceTeamPanel', start, gm: ready, steps: [MAIN, 'gBtnEmbattle'] },
  { name: 'HegemonyLogPanel', start, gm: ready, steps: [MAIN, 'gBtnRecord'] },
  { name: 'a replayed defence', start, gm: ready, steps: [MAIN, 'gBtnRecord', 'gBtnReplay', ...TO_THE_END] },
  {
    name: 'HegemonyBattleListPanel',
    start,
    gm: ['hegemony teams', 'set hegemony 0'],
    steps: [MAIN, 'gBtnBattle', 'gBtnFight', '第3队'],
  },
  {
    name: 'FightHegemonyResultView',
    start,
    gm: ['hegemony teams'],
    steps: [MAIN, 'gBtnBattle', 'gBtnFight', '第3队', 'gBtnBattle', ...TO_THE_END],
  },
] satisfies Visit[];
