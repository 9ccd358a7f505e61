import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=4';

/** None of them gets the whole screen, so that the table is seen. */
const RESULT = {
  heroArr: [1011, 2007],
  propVoArr: [110043, 110034, 110033, 110033, 110042, 110042, 110001, 110001].map((tid) => ({ tid, count: 2 })),
  soulVoArr: [],
  times: 10,
};

export default [
  { name: 'LimitedTimeSummonPanel', start: 'late', steps: [PAGE] },
  { name: 'LimitedTimeHeroPoolPanel', start: 'late', steps: [PAGE, 'gBtnReward'] },
  { name: 'LimitedTimeSummonChangeHeroPanel', start: 'late', steps: [PAGE, 'gBtnChangeHero'] },
  { name: 'LimitedTimeSummonRewardPanel', start: 'late', steps: [PAGE, 'gGroupRewardShow'] },
  {
    name: 'LimitedTimeSummonResultPanel',
    start: 'late',
    steps: [`@LIMITED_TIME_SHOW_HERO_AND_ITEM=${JSON.stringify(RESULT)}`, { wait: 200 }, '320,300', { wait: 600 }],
  },
] satisfies Visit[];
