/*
 * Lists the routes by which a tour reaches each sweep window, after GM commands have readied the
 * player. Two of them go on from the steps to the details window.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['pass cities 9', 'set sweepPower 12'];
const DETAILS = ['征战', { until: '下一城' }, { wait: 800 }, 'gBtnSweep', { wait: 800 }];
const JUMP = '@SHOW_CITY_MAP={"mapId":0,"cityId":103,"isSweep":true,"sweepTargetId":100004}';

export default [
  { name: 'CitySweepDetailsPanel', gm, steps: DETAILS },
  { name: 'CitySweepPanel', gm, steps: [...DETAILS, '扫荡多次', { until: '第5次扫荡' }, { wait: 500 }] },
  { name: 'sweeps for an item', gm, steps: [JUMP, { until: '扫荡一次' }, { wait: 800 }] },
  { name: 'CitySweepPowerBuyPanel', gm, steps: [...DETAILS, 'gBtnAddPower'] },
] satisfies Visit[];
