/*
 * Lists the steps by which a tour opens the star race's page and its two windows, each from a late
 * start.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:GOD_HERO_COMING > 神将升星';

export default [
  { name: 'GodHeroUpgradeStarView', start: 'late', steps: [PAGE] },
  {
    name: 'GodHeroUpgradeStarBoxView',
    start: 'late',
    steps: [PAGE, 'gImgBox'],
  },
  { name: 'GodHeroUpgradeStarRankView', start: 'late', steps: [PAGE, 'gBtnAwards'] },
] satisfies Visit[];
