import type { Visit } from '#test/tour/Visit';

const PAGE = '@OPEN_KINGDOM_CELEBRATION_PANEL=2304';

export default [
  { name: 'OpenCardPanelView', start: 'late', steps: [PAGE] },
  { name: 'AwardSelectPanel', start: 'late', steps: [PAGE, 'gBtnFinalIcon'] },
  { name: 'FinalAwadShowPanel', start: 'late', steps: [PAGE, 'gBtnFinalAwardIcon'] },
  { name: 'BuyCardPanel', start: 'late', steps: [PAGE, 'gBtnAddCostItem'] },
  { name: 'ten turned', start: 'late', steps: [PAGE, 'gBtnTen', { wait: 1500 }, '点击任意处继续'] },
] satisfies Visit[];
