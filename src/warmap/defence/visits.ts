import type { Step, Visit } from '#test/tour/Visit';

const WALL = ['@OPEN_CITY_WALL_DEFENSE_PANEL', { wait: 300 }];
const menuAt = (x: number, y: number): Step[] => [
  `@ENTER_WARFARE_MAP=${JSON.stringify({ pos: { x, y }, showMenu: true, updatePos: true })}`,
  { wait: 3000 },
];
const ALLY = [...menuAt(121, 156), '驻防', { until: '协防部队' }];

export default [
  { name: 'MapCityWallPanel', steps: WALL },
  { name: 'nobody helps', steps: [...WALL, 'gBtnCoDefense', { until: '协防部队' }] },
  { name: 'CoDefenseArmyPanel', steps: ALLY },
  { name: 'DeployDetailPanel', steps: [...ALLY, 'gBtnInfo', { until: '总战力' }] },
  { name: 'MapDefendingTeamPanel', steps: [...menuAt(122, 163), '查看', 'gTitleArea'] },
  { name: 'SelectBattleTeamNewPanel', steps: ['@OPEN_SELECT_BATTLE_TEAM_PANEL={"posX":122,"posY":161}'] },
  { name: 'SelectBattleTeamPanel', steps: [{ open: 'warMap.SelectBattleTeamPanel' }] },
] satisfies Visit[];
