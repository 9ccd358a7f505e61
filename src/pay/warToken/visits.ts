/*
 * Lists the taps that lead a tour to the war token's page and its advance window.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'KingdomWarRewardPanel', gm: ['add war points 250'], steps: ['icon:KINGDOM_CELEBRATION_ICON > 国战令'] },
  { name: 'KingdomRewardAdvancePanel', steps: ['icon:KINGDOM_CELEBRATION_ICON > 国战令', 'gBtnToken'] },
] satisfies Visit[];
