import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'KingdomWarRewardPanel', gm: ['add war points 250'], steps: ['@OPEN_KINGDOM_CELEBRATION_PANEL=2302'] },
  { name: 'KingdomRewardAdvancePanel', steps: ['@OPEN_KINGDOM_CELEBRATION_PANEL=2302', 'gBtnToken'] },
] satisfies Visit[];
