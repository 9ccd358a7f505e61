import type { Visit } from '#test/tour/Visit';

const start = 'late';
const HOUSE = '@OPEN_LOTTERY_PANEL';

export default [
  { name: 'LotteryDrawPanel', start, steps: [HOUSE, { wait: 1500 }] },
  { name: 'LotteryDrawPanel of heaven', start, steps: ['@OPEN_LOTTERY_PANEL={"tabIndex":1}', { wait: 1500 }] },
  { name: 'LotteryDrawLogView', start, steps: [HOUSE, 'gBtnLog', '全服记录'] },
  { name: 'LotteryDrawPreviewView', start, steps: [HOUSE, 'gBtnPreview'] },
] satisfies Visit[];
