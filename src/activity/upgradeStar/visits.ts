import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=29';

export default [
  { name: 'GodHeroUpgradeStarView', start: 'late', steps: [PAGE] },
  {
    name: 'GodHeroUpgradeStarBoxView',
    start: 'late',
    steps: [PAGE, '@OPEN_GOD_HERO_STAR_UPGRADE_STAGE_AWARD_PANEL=1'],
  },
  { name: 'GodHeroUpgradeStarRankView', start: 'late', steps: [PAGE, 'gBtnAwards'] },
] satisfies Visit[];
