import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_OPERATE_ACTIVITY_PANEL=14';

export default [
  { name: 'NewYearWishPanel', start: 'late', steps: [PAGE] },
  { name: 'NewYearWishAwardSelectPanel', start: 'late', steps: [PAGE, 'gBtnAdd'] },
  { name: 'BuyCardPanel', start: 'late', gm: ['skip days 4'], steps: [PAGE, 'gBtnAddKnot'] },
] satisfies Visit[];
