/*
 * Describes how to reach each window or state of the war on a tour. A visit combines a start,
 * commands that bring the war to the right point, and steps taken in order: texts, part names,
 * positions and waits. Visits that need the same point share a preset, which is spread into them
 * before their own steps.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * The first step of each visit, since the tour starts outside the war's window.
 */
const OPEN = 'building:ARENA > cell:4';
/**
 * Repeats one command, because each run moves the war on by a single step: times(3, line) moves it
 * three.
 */
const times = (count: number, line: string) => Array.from({ length: count }, () => line);

const early = { start: 'late', gm: ['totalwar score 790', 'totalwar attack'] } as const;
/**
 * Three stage steps end at sub-stage 2, which still uses the scrolling list.
 */
const firstRound = { start: 'late', gm: times(3, 'totalwar stage') } as const;
const quarters = { start: 'late', gm: times(3, 'totalwar match') } as const;
/**
 * Six stage steps end at stage 4, after the knockout.
 */
const results = { start: 'late', gm: times(6, 'totalwar stage') } as const;
/**
 * Spread into the steps of visits that need an opponent: it taps the button and waits for the text
 * that offers another one.
 */
const MATCH = ['gBtnBattle', { until: '更换对手' }];

/**
 * satisfies checks each entry against Visit without widening its type. The order inside the steps
 * matters: for the grade change, three teams are saved before the fight, the result gets up to
 * 120000 to appear, and a card is drawn before the last confirmation, because the window comes
 * only after the draw.
 */
export default [
  { name: 'TotalWarPanel', ...early, steps: [OPEN] },
  { name: 'TotalWarPlayerInfoPanel', ...early, steps: [OPEN, '全服排行', '155,385'] },
  { name: 'TotalWarGradePanel', ...early, steps: [OPEN, '474,385'] },
  { name: 'TotalWarDeployTeamPanel', ...early, steps: [OPEN, 'gBtnEmbattle'] },
  { name: 'TotalWarBattleListPanel', ...early, steps: [OPEN, 'gBtnEmbattle', '布阵', '一键上阵'] },
  { name: 'TotalWarMatchingPlayerPanel', ...early, steps: [OPEN, 'gBtnBattle'] },
  { name: 'TotalWarLogPanel', ...early, steps: [OPEN, 'gBtnRecord'] },
  { name: 'TotalWarAwardPanel', ...early, steps: [OPEN, 'gBtnAward'] },
  { name: 'TotalWarGradeAwardTabView', ...early, steps: [OPEN, 'gBtnAward', '段位奖励'] },
  { name: 'TotalWarTopRankAwardTabView', ...early, steps: [OPEN, 'gBtnAward', '巅峰奖励'] },
  { name: 'before the knockout', ...early, steps: [OPEN, '巅峰对决'] },
  { name: 'TotalWarChallengePanel', start: 'late', gm: ['totalwar score 790'], steps: [OPEN, ...MATCH] },
  {
    name: 'a hidden opponent',
    start: 'late',
    steps: [OPEN, ...MATCH, { wait: 11000 }, '更换对手', { until: '获胜积分' }],
  },
  {
    // This window opens after the fight's result.
    name: 'TotalWarGradeChangePanel',
    start: 'late',
    gm: ['totalwar score 799'],
    steps: [
      ...[
        OPEN,
        'gBtnEmbattle',
        '布阵',
        '第1队',
        '一键上阵',
        '第2队',
        '一键上阵',
        '第3队',
        '一键上阵',
        '保存',
        'gBtnClose',
      ],
      ...[
        ...MATCH,
        'gBtnFight',
        { wait: 6000 },
        '跳过',
        { until: '当前段位', within: 120000 },
        { wait: 2500 },
        '确定 > gCard0',
        { wait: 2500 },
        '确定',
        { wait: 800 },
      ],
    ],
  },
  { name: 'the shop', ...early, steps: [OPEN, 'gBtnShop'] },
  {
    name: 'ten teams',
    start: 'late',
    gm: times(2, 'totalwar stage'),
    steps: [OPEN, 'gBtnEmbattle', '布阵', '一键上阵'],
  },
  { name: 'the first round', ...firstRound, steps: [OPEN] },
  { name: 'the zones', ...firstRound, steps: [OPEN, 'gBtnChoice'] },
  { name: 'a quarter', ...quarters, steps: [OPEN, '第2组'] },
  { name: 'TotalWarTopFightRecordPanel', ...quarters, steps: [OPEN, 'gBtnRecord'] },
  { name: 'TotalWarBattleDetailPanel', ...quarters, steps: [OPEN, 'gBtnReplay'] },
  { name: 'the last eight', start: 'late', gm: times(6, 'totalwar match'), steps: [OPEN, { wait: 8000 }] },
  {
    name: 'FightTotalWarTopPlaybackResultView',
    start: 'late',
    gm: times(2, 'totalwar match'),
    steps: [OPEN, 'gBtnRecord', 'gBtnReplay', 'gBtnReplay', { wait: 6000 }, '跳过', { wait: 3000 }],
  },
  { name: 'GloryPage', ...results, steps: [OPEN] },
  { name: 'the most honoured of all zones', ...results, steps: [OPEN, 'gCategory_2'] },
] satisfies Visit[];
