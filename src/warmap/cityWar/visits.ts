import type { Step, Visit } from '#test/tour/Visit';

const toTile = (x: number, y: number, showMenu: boolean): Step[] => [
  `@ENTER_WARFARE_MAP=${JSON.stringify({ pos: { x, y }, showMenu, updatePos: true })}`,
  { wait: 2000 },
];
/** The mark over a city in the middle of the screen. */
const MARK = '320,457';
const warOn = (x: number, y: number): Step[] => [...toTile(x, y, false), MARK, { until: '兵力' }];

export default [
  { name: 'CityWarSelectView', steps: [...toTile(115, 157, true), '进攻', '确定', { wait: 500 }] },
  { name: 'CityWarCountDownView', gm: ['rival attack'], steps: warOn(120, 160) },
  { name: "an ally's rally", gm: ['ally rally'], steps: warOn(116, 163) },
  { name: 'CityWarHelpView', gm: ['rival attack'], steps: [...warOn(120, 160), 'gBtnHelp'] },
  { name: 'an enemy on his way', gm: ['rival attack'], steps: toTile(120, 160, false) },
] satisfies Visit[];
