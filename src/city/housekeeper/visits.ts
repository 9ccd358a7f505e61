import type { Visit } from '#test/tour/Visit';

const HOUSEKEEPER = 'gBtnAutoHousekeeper';

export default [
  { name: 'HousekeeperBtn', steps: [{ until: '管家' }] },
  { name: 'HousekeeperMainPanel', steps: [HOUSEKEEPER] },
  {
    name: 'HousekeeperBuildView',
    steps: [HOUSEKEEPER, '538,489', 'gGroupSelect', { drag: ['320,860', '320,220'] }],
  },
  { name: 'HousekeeperResearchView', steps: [HOUSEKEEPER, '538,711', 'gGroupSelect'] },
  { name: 'HousekeeperRecruitView', steps: [HOUSEKEEPER, 'gBtnSetting', 'gGroupSelect'] },
  { name: 'HousekeeperTimesBuyView', steps: [HOUSEKEEPER, 'gBtnBuy'] },
  { name: 'RulesPanel', steps: [HOUSEKEEPER, 'gBtnRule'] },
] satisfies Visit[];
