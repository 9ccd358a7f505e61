/*
 * Lists the tour's visits to the lottery's windows, each with the steps that lead there from the
 * `late` start.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const HOUSE = 'building:LOTTERY';

export default [
  { name: 'LotteryDrawPanel', start, steps: [HOUSE, { wait: 1500 }] },
  { name: 'LotteryDrawPanel of heaven', start, steps: ['building:LOTTERY > 天机转盘', { wait: 1500 }] },
  { name: 'LotteryDrawLogView', start, steps: [HOUSE, 'gBtnLog', '全服记录'] },
  { name: 'LotteryDrawPreviewView', start, steps: [HOUSE, 'gBtnPreview'] },
] satisfies Visit[];
