/*
 * Lists ways to reach the tower's panels and states: every path starts with the `TOWER` step, and
 * the last two entries add a `gm` string, with 58 and with 0.
 */
import type { Visit } from '#test/tour/Visit';

const TOWER = 'gBtnGameHall > 千层塔';

export default [
  { name: 'ThousandFloorsTowerPanel', steps: [TOWER] },
  { name: 'ThousandFloorsTowerRankPanel', steps: [TOWER, 'gGroupRank'] },
  { name: 'ThousandFloorsTowerAwardPanel', steps: [TOWER, 'gBtnAward'] },
  { name: 'a floor', steps: [TOWER, '点击挑战'] },
  { name: 'ThousandFloorsTowerRecordPanel', steps: [TOWER, '点击挑战', 'gBtnRecord'] },
  { name: 'the top', gm: ['set tower 58'], steps: [TOWER] },
  { name: 'the foot', gm: ['set tower 0'], steps: [TOWER] },
] satisfies Visit[];
