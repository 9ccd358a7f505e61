/*
 * Lists the test tours of the defence windows, each a named series of taps, waits and dispatched
 * events. Longer tours spread a shorter one, so a change to WALL or ALLY also changes the tours
 * built on it.
 */
import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

const WALL = ['building:WALL > gBtnOther', { wait: 300 }];
const ALLY = [...toTile(121, 156), '驻防', { until: '协防部队' }];

export default [
  { name: 'MapCityWallPanel', steps: WALL },
  { name: 'nobody helps', steps: [...WALL, 'gBtnCoDefense', { until: '协防部队' }] },
  { name: 'CoDefenseArmyPanel', steps: ALLY },
  { name: 'DeployDetailPanel', steps: [...ALLY, 'gBtnInfo', { until: '总战力' }] },
  { name: 'MapDefendingTeamPanel', steps: [...toTile(122, 163), '查看', 'gTitleArea'] },
  { name: 'SelectBattleTeamNewPanel', steps: ['@OPEN_SELECT_BATTLE_TEAM_PANEL={"posX":122,"posY":161}'] },
  {
    name: 'MapAttackedCompensateView',
    start: 'late',
    steps: ['@OPEN_MAP_ATTACKED_COMPENSATE_VIEW=[{"tid":100218,"count":2}]'],
  },
] satisfies Visit[];
