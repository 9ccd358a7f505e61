/*
 * Lists the tour's stops at the city war windows, with the steps that lead to each and, where a
 * war is needed, the command that starts it.
 */
import type { Step, Visit } from '#test/tour/Visit';
import { lookAtTile, toTile } from '#test/tour/ways';

/**
 * The label for troops marks the window as ready.
 */
const warOn = (x: number, y: number): Step[] => [...lookAtTile(x, y), `pin:${x}_${y}`, { until: '兵力' }];

export default [
  { name: 'CityWarSelectView', steps: [...toTile(115, 157), '进攻', '确定', { wait: 500 }] },
  { name: 'CityWarCountDownView', gm: ['rival attack'], steps: warOn(120, 160) },
  { name: "an ally's rally", gm: ['ally rally'], steps: warOn(116, 163) },
  { name: 'CityWarHelpView', gm: ['rival attack'], steps: [...warOn(120, 160), 'gBtnHelp'] },
  { name: 'an enemy on his way', gm: ['rival attack'], steps: lookAtTile(120, 160) },
] satisfies Visit[];
