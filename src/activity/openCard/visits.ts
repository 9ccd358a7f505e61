/*
 * Describes how to reach the feature's views for a tour. The paths share the hall page as their
 * first step and go on by the names of the page's buttons.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:KINGDOM_CELEBRATION_ICON > 幸运翻牌';

export default [
  { name: 'OpenCardPanelView', start: 'late', steps: [PAGE] },
  { name: 'AwardSelectPanel', start: 'late', steps: [PAGE, 'gBtnFinalIcon'] },
  { name: 'FinalAwadShowPanel', start: 'late', steps: [PAGE, 'gBtnFinalAwardIcon'] },
  { name: 'BuyCardPanel', start: 'late', steps: [PAGE, 'gBtnAddCostItem'] },
  { name: 'ten turned', start: 'late', steps: [PAGE, 'gBtnTen', { wait: 1500 }, '点击任意处继续'] },
] satisfies Visit[];
