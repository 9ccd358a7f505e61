/*
 * Importing this module connects the hub to the client: its controller, its window, two config
 * tables and the city's question about red dots. One manager parses both tables.
 */
import { registerController } from '#core/app/controllers';
import { registerTable } from '#core/config/tables';
import { cityQuestions } from '#maincity/city/cityQuestions';
import { registerWindow } from '#ui/window/windows';
import { GamePlayController } from './GamePlayController';
import type { GamePlayRow } from './GamePlayDicVo';
import { type ActivityRow, GamePlayManager } from './GamePlayManager';
import { GamePlayPanel } from './GamePlayPanel';
import { anyPlayWaits } from './plays';

declare module '#ui/window/windows' {
  interface Windows {
    'gamePlay.GamePlayPanel': GamePlayPanel;
  }
}

const hub = () => GamePlayManager.getInstance();

registerController(GamePlayController);
registerWindow('gamePlay.GamePlayPanel', GamePlayPanel);
registerTable('gamePlay', (rows: Record<string, Partial<GamePlayRow>>) => hub().parseData(rows));
registerTable('gamePlayActivity', (rows: Record<string, ActivityRow>) => hub().parseActivityCfgData(rows));
// The function itself is handed over, not its result, so plays that are registered later still
// count when it is called.
cityQuestions.playHallDots.push(anyPlayWaits);
