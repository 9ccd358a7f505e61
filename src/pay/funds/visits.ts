/*
 * Lists the steps that lead to each fund page, with a second visit to the monthly fund in its held
 * state.
 */
import type { Visit } from '#test/tour/Visit';

const HALL = 'icon:OVER_BALANCE_FUND';

export default [
  { name: 'LevelUpFundView', steps: [HALL, '成长基金'] },
  { name: 'BuildingFundView', steps: [HALL, '筑城基金'] },
  { name: 'TowerInvestView', steps: [HALL, '登塔投资'] },
  { name: 'OverFundView', steps: [HALL, '超值月基金'] },
  { name: 'a monthly fund that is held', gm: ['hold fund 3'], steps: [HALL, '超值月基金'] },
] satisfies Visit[];
