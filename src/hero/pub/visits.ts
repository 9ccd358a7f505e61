/*
 * Lists places for the test tour, with the steps that lead from the pub's building to each.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HeroPubView', steps: ['building:HEROPUB', 'gBtn'] },
  { name: 'HeroPictureView', steps: ['building:HEROPUB > 阵营招募 > gBtnPreview', '蜀国'] },
  {
    name: 'items of a pool',
    steps: ['building:HEROPUB > 阵营招募 > gBtnPreview', { drag: ['560,950', '560,300'] }, { wait: 900 }],
  },
] satisfies Visit[];
