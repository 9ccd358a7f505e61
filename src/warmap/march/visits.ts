import type { Visit } from '#test/tour/Visit';

const ENTER = ['gBtnWarMap', { wait: 2500 }];
const sendTo = (posX: number, posY: number) => `@MAP_START_ATTACK=${JSON.stringify({ embattleId: 1, posX, posY })}`;
const SET_OUT = [...ENTER, sendTo(125, 165), { until: '正在前往目标' }, { wait: 3000 }];

// An army sets out only once, so each visit has commands of its own, and with them its own client.
export default [
  { name: 'MapMarchMenuView', steps: SET_OUT },
  { name: 'MapMarchDetailPanel', start: 'late', steps: [...SET_OUT, '详情'] },
  { name: 'MapMarchRecallPanel', gm: ['add gold 1'], steps: [...SET_OUT, 'gBtnOperation3'] },
  {
    name: 'gathering',
    gm: ['add gold 2'],
    steps: [...ENTER, sendTo(119, 158), { until: '采集中', within: 40_000 }, { wait: 3000 }],
  },
  {
    name: 'MapOtherMarchInfoView',
    gm: ['rival march', 'rival march', 'rival march'],
    steps: [...ENTER, '@MAP_MOVE_TO_POINT={"pos":{"x":121,"y":156},"selectGrid":false}', 'gArmyBody'],
  },
] satisfies Visit[];
