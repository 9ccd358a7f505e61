import type { Step, Visit } from '#test/tour/Visit';

const toTile = (x: number, y: number, showMenu: boolean): Step[] => [
  `@ENTER_WARFARE_MAP=${JSON.stringify({ pos: { x, y }, showMenu, updatePos: true })}`,
  { wait: 2000 },
];
const warOn = (posX: number, posY: number, camp: number) =>
  `@OPEN_CITY_WAR_COUNT_DOWN_VIEW=${JSON.stringify({ posX, posY, camp })}`;

export default [
  { name: 'CityWarSelectView', steps: [...toTile(115, 157, true), '进攻', '确定', { wait: 500 }] },
  { name: 'CityWarCountDownView', gm: ['rival attack'], steps: [warOn(120, 160, 1), { until: '兵力' }] },
  { name: "an ally's rally", gm: ['ally rally'], steps: [warOn(116, 163, 3), { until: '兵力' }] },
  { name: 'CityWarHelpView', gm: ['rival attack'], steps: [warOn(120, 160, 1), 'gBtnHelp'] },
  { name: 'an enemy on his way', gm: ['rival attack'], steps: toTile(120, 160, false) },
] satisfies Visit[];
