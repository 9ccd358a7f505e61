import type { Visit } from '#test/tour/Visit';

const HOUSEKEEPER = 'gBtnAutoHousekeeper';

export default [
  { name: 'HousekeeperBtn', steps: [{ until: '管家' }] },
  { name: 'HousekeeperMainPanel', steps: [HOUSEKEEPER] },
  {
    name: 'HousekeeperBuildView',
    steps: [{ open: 'HousekeeperBuildView' }, 'gGroupSelect', { drag: ['320,860', '320,220'] }],
  },
  { name: 'HousekeeperResearchView', steps: [{ open: 'HousekeeperResearchView' }, 'gGroupSelect'] },
  { name: 'HousekeeperRecruitView', steps: [{ open: 'HousekeeperRecruitView' }, 'gGroupSelect'] },
  { name: 'HousekeeperTimesBuyView', steps: [HOUSEKEEPER, 'gBtnBuy'] },
  { name: 'RulesPanel', steps: [HOUSEKEEPER, 'gBtnRule'] },
] satisfies Visit[];
