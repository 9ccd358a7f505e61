import type { Step, Visit } from '#test/tour/Visit';

const OPEN = '@RIGHT_TOP_ICON_CLICK=714';
const late = { start: 'late' } as const;
const attacked = { start: 'late', gm: ['win city', 'enemy nation war', 'ally rally'] } as const;
const atCity = (x: number, y: number): Step[] => [
  `@ENTER_WARFARE_MAP=${JSON.stringify({ pos: { x, y }, showMenu: true })}`,
  { wait: 2500 },
];

export default [
  { name: 'CountryWarPanel', ...late, steps: [OPEN] },
  { name: 'the ranking', ...late, steps: [OPEN, '州城', '伤害排行', { wait: 500 }] },
  {
    name: 'CountryWarFirstRankPanel',
    ...late,
    steps: ['@OPEN_COUNTRY_WAR_FIRST_RANK={"posX":245,"posY":105}', { wait: 500 }],
  },
  { name: 'CountryWarTipsView', ...late, steps: ['gBtnRegion', { wait: 2500 }, 'gBtnCountryIcon'] },
  { name: 'the preview in the campaign', ...late, steps: ['gBtnRegion', { wait: 2500 }] },
  { name: 'the wars', ...attacked, steps: ['@OPEN_MAP_WAR_LIST', { until: '战事剩余' }] },
  { name: 'MapCountryWarPanel', ...attacked, steps: [...atCity(125, 155), '参战', { until: '出兵防守' }] },
] satisfies Visit[];
