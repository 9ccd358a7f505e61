/*
 * Describes tours through the barracks' windows as data: each has a name and the steps, such as
 * taps and pauses, that lead there. `satisfies` checks the entries against `Visit`.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * Follows each tap on `gBtnEnter`, before the next button is tapped.
 */
const SLID_IN = { wait: 900 };

export default [
  { name: 'CampView', steps: ['building:CAVALRY_CAMP > gBtnEnter', SLID_IN] },
  {
    name: 'two orders',
    steps: ['building:CAMP > gBtnEnter', SLID_IN, 'gBtnRecruit', { wait: 500 }, 'gBtnUnlock'],
  },
  { name: 'CampAddSpeedViewNew', steps: ['building:INFANTRY_CAMP > gBtnEnter', SLID_IN, 'gBtnRecruit', 'gBtnSpeed'] },
  {
    name: 'CampSpeedItemBatchUseView',
    start: 'late',
    steps: ['building:INFANTRY_CAMP > gBtnEnter', SLID_IN, 'gBtnRecruit', 'gBtnSpeed', 'gBtnBatch'],
  },
  {
    name: 'CampRecruitSoldiersTip',
    gm: ['set soldiers 100'],
    steps: [{ clear: true }, 'building:WALL > gBtnOther > gBtnEmbattle > gBtnAddHp'],
  },
] satisfies Visit[];
