/*
 * Lists the tour's visits to divination, each with a start and the taps that lead there.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:ACTIVITY_ICON > 天机占卜';

/**
 * The last visit skips time first, so the number is drawn.
 */
export default [
  { name: 'DivineView', start: 'late', steps: [PAGE] },
  { name: 'DivineAwardPanel', start: 'late', steps: [PAGE, 'gBtnDivine'] },
  { name: 'DivineWinnersView', start: 'late', steps: [PAGE, 'gBtnWinners'] },
  { name: 'number known', start: 'late', gm: ['skip days 3', 'skip hours 12'], steps: [PAGE] },
] satisfies Visit[];
