/*
 * Lists the steps by which a tour reaches two windows; the way to the second leads through a
 * fight.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ArenaCoinBuyView', steps: ['building:ARENA > cell:1 > gBtnBuy'] },
  {
    name: 'FightDrawLotteryPanel',
    start: 'late',
    steps: [
      'building:ARENA > cell:1 > gBtnFight > gBtnBattle',
      { until: '跳过' },
      '跳过',
      { until: '统计' },
      { wait: 1200 },
      '确定',
      'gCard0',
      { wait: 700 },
    ],
  },
] satisfies Visit[];
