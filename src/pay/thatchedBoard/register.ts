/*
 * Adds the board to the game on import: its controller, three windows and an icon.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { ThatchedBoardController } from './ThatchedBoardController';
import { ThatchedBoardManager } from './ThatchedBoardManager';
import { ThatchedBoardLevelPanel, ThatchedBoardPanel, ThatchedBoardPayPanel } from './thatchedBoardWindows';

/**
 * Each name here has to match a `registerWindow` call below, since this part only informs the
 * compiler and leaves nothing at run time.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'thatchedBoard.ThatchedBoardLevelPanel': ThatchedBoardLevelPanel;
    'thatchedBoard.ThatchedBoardPanel': ThatchedBoardPanel;
    'thatchedBoard.ThatchedBoardPayPanel': ThatchedBoardPayPanel;
  }
}

registerController(ThatchedBoardController);
registerWindow('thatchedBoard.ThatchedBoardLevelPanel', ThatchedBoardLevelPanel);
registerWindow('thatchedBoard.ThatchedBoardPanel', ThatchedBoardPanel);
registerWindow('thatchedBoard.ThatchedBoardPayPanel', ThatchedBoardPayPanel);
// Asks the manager anew whenever the icon is checked, as the answer may change during play.
registerIcon(SystemIconID.THATCHED_BOARD, () => ThatchedBoardManager.getInstance().checkCanShow());
