/*
 * Lists, for each of the three gift pages, the commands and taps that bring it up in the tour.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:LIMITED_TIME_GIFT';

export default [
  { name: 'HeroLimitedTimeGiftView', gm: ['add hero 2002', 'add hero 2005'], steps: [OPEN, '名将礼包'] },
  { name: 'LevelLimitedTimeGiftView', gm: ['set level 20'], steps: ['领取奖励', { until: '20级礼包' }] },
  { name: 'MainCityLimitedTimeGiftView', gm: ['set level 25'], steps: ['领取奖励', '固城礼包'] },
] satisfies Visit[];
