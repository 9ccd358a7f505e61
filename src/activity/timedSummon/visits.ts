/*
 * Lists visits for a tour of the summon activity's panels: each entry names a panel and the steps
 * that lead to it, and all of them begin at the same activity page.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:OPERATE_ACTIVITY > 限时招募';

export default [
  { name: 'LimitedTimeSummonPanel', start: 'late', steps: [PAGE] },
  { name: 'LimitedTimeHeroPoolPanel', start: 'late', steps: [PAGE, 'gBtnReward'] },
  { name: 'LimitedTimeSummonChangeHeroPanel', start: 'late', steps: [PAGE, 'gBtnChangeHero'] },
  { name: 'LimitedTimeSummonRewardPanel', start: 'late', steps: [PAGE, 'gGroupRewardShow'] },
  {
    name: 'LimitedTimeSummonResultPanel',
    start: 'late',
    steps: [PAGE, 'gBtnSummonTen > 确定', { wait: 1500 }, '320,300', { wait: 600 }],
  },
] satisfies Visit[];
