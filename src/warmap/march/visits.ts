/*
 * Lists the scripted visits that bring views of the marches onto the screen. Each visit taps its
 * way through by texts and part names, and builds on the shared steps that send an army out.
 */
import type { Visit } from '#test/tour/Visit';
import { lookAtTile, toTile } from '#test/tour/ways';

const MONSTER = [...toTile(122, 161), 'gBtnAttack', { wait: 500 }, 'gBtnExpedition'];
/**
 * The text says that the army is on its way. The pause after it lets the menu settle before the
 * next tap.
 */
const SET_OUT = [...MONSTER, { until: '正在前往目标' }, { wait: 1500 }];

// Each visit sends an army out anew, so each has its own steps from the start.
export default [
  { name: 'MapMarchMenuView', steps: SET_OUT },
  { name: 'MapMarchDetailPanel', start: 'late', steps: [...SET_OUT, '详情'] },
  { name: 'MapMarchRecallPanel', gm: ['add gold 1'], steps: [...SET_OUT, 'gBtnOperation3'] },
  { name: 'QueueSpeedUpPanel', gm: ['add gold 3'], steps: [...SET_OUT, 'gBtnOperation2'] },
  {
    name: 'gathering',
    gm: ['add gold 2'],
    steps: [
      ...toTile(119, 158),
      '进攻',
      { wait: 500 },
      'gBtnExpedition',
      { until: '采集中', within: 40_000 },
      { wait: 3000 },
    ],
  },
  {
    name: 'MapOtherMarchInfoView',
    gm: ['rival march', 'rival march', 'rival march'],
    steps: [...lookAtTile(121, 156), 'gArmyBody'],
  },
] satisfies Visit[];
