import type { Step, Visit } from '#test/tour/Visit';

const start = 'late';
const gm = ['join contest', 'contest battle'];
/** The camera stops at the first army, which is at the besieged city. */
const MAP = ['争鼎', { wait: 3000 }];
/** The number of attacking armies over the first city. On a tall phone, allies besiege another one below it. */
const CITY = 'gGroupAttackers#1';
const RING = [...MAP, CITY];
const LOG: Step[] = [{ clear: true }, ...MAP, { wait: 11000 }, CITY, '战况', 'gBtnLog'];

export default [
  { name: 'ZhengbaCityBattleBuildingHeadItem', start, gm, steps: MAP },
  { name: 'ZhengbaCityBattleBuildingOpItem', start, gm, steps: RING },
  { name: 'ZhengbaCityBattleInfoPanel', start, gm, steps: [...RING, '战况', 'gBtnPK', { wait: 12000 }] },
  { name: 'a duel', start, gm: [...gm, 'contest call'], steps: [...RING, '单挑', { wait: 2500 }] },
  { name: 'ZhengbaBattleCityBattleLogPanel', start, gm: [...gm, 'add gold 2'], steps: LOG },
  {
    name: 'FightZhengbaPlaybackResultView',
    start,
    gm: [...gm, 'add gold 1'],
    steps: [...LOG, 'gBtnPlayback', { wait: 6000 }, '跳过', { wait: 4000 }],
  },
] satisfies Visit[];
