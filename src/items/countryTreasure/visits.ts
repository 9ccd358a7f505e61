/*
 * Lists the taps that lead the tour to each treasure window and page. The visits share a late
 * start and the same two GM commands.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:COUNTRY_TREASURE';
const TWO = { start: 'late', gm: ['add relic 1 8', 'add relic 2 3'] } as const;

export default [
  { name: 'CountryTreasurePanel', ...TWO, steps: [OPEN, 'gBtnRight', 'gBtnRight'] },
  { name: 'CountryTreasureLevelUpTabView', ...TWO, steps: [OPEN, 'gBtnRight', 'gBtnRight', 'gBtnRight', 'gBtnLvUp'] },
  { name: 'CountryTreasureStepUpTabView', ...TWO, steps: [OPEN, '升阶'] },
  { name: 'CountryTreasureTransferPanel', ...TWO, steps: [OPEN, 'gBtnTransfer'] },
] satisfies Visit[];
