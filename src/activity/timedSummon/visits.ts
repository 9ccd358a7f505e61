import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=4';

export default [
  { name: 'LimitedTimeSummonPanel', start: 'late', steps: [PAGE] },
  { name: 'LimitedTimeHeroPoolPanel', start: 'late', steps: [PAGE, 'gBtnReward'] },
  { name: 'LimitedTimeSummonChangeHeroPanel', start: 'late', steps: [PAGE, 'gBtnChangeHero'] },
  { name: 'LimitedTimeSummonRewardPanel', start: 'late', steps: [PAGE, 'gGroupRewardShow'] },
  {
    name: 'LimitedTimeSummonResultPanel',
    start: 'late',
    steps: [PAGE, 'gBtnSummonTen', '确定', { wait: 1500 }, '320,300', { wait: 600 }, '320,300', { wait: 600 }],
  },
] satisfies Visit[];
