/*
 * Lists a tour's ways to the board's three windows, each through the icon in a late game.
 */
import type { Visit } from '#test/tour/Visit';

const BOARD = 'icon:THATCHED_BOARD';

export default [
  { name: 'ThatchedBoardPanel', start: 'late', steps: [BOARD] },
  { name: 'ThatchedBoardLevelPanel', start: 'late', steps: [BOARD, 'gBtnBox'] },
  { name: 'ThatchedBoardPayPanel', start: 'late', steps: [BOARD, 'gBtnMore'] },
] satisfies Visit[];
