/*
 * Lists the routes by which a test tour reaches each housekeeper view. All but the first begin
 * with the button that opens the main panel; `satisfies` checks the entries against `Visit` and
 * keeps their exact types.
 */
import type { Visit } from '#test/tour/Visit';

const HOUSEKEEPER = 'gBtnAutoHousekeeper';

export default [
  { name: 'HousekeeperBtn', steps: [{ until: '管家' }] },
  { name: 'HousekeeperMainPanel', steps: [HOUSEKEEPER] },
  {
    name: 'HousekeeperBuildView',
    steps: [HOUSEKEEPER, 'gBtnSetting#1', 'gGroupSelect', { drag: ['320,860', '320,220'] }],
  },
  { name: 'HousekeeperResearchView', steps: [HOUSEKEEPER, 'gBtnSetting#2', 'gGroupSelect'] },
  { name: 'HousekeeperRecruitView', steps: [HOUSEKEEPER, 'gBtnSetting', 'gGroupSelect'] },
  { name: 'HousekeeperTimesBuyView', steps: [HOUSEKEEPER, 'gBtnBuy'] },
  { name: 'RulesPanel', steps: [HOUSEKEEPER, 'gBtnRule'] },
] satisfies Visit[];
