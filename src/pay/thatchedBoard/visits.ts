import type { Visit } from '#test/tour/Visit';

const BOARD = '@RIGHT_TOP_ICON_CLICK=758';

export default [
  { name: 'ThatchedBoardPanel', start: 'late', steps: [BOARD] },
  { name: 'ThatchedBoardLevelPanel', start: 'late', steps: [BOARD, 'gBtnBox'] },
  { name: 'ThatchedBoardPayPanel', start: 'late', steps: [BOARD, 'gBtnMore'] },
] satisfies Visit[];
