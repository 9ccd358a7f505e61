/*
 * Connects the expedition feature to the game by running once on import: it registers the
 * controller, the config tables, three windows, a jump and a tutorial stage. Nothing is exported,
 * so the module must be imported for its effects.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows, registerTable } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerGuideStage } from '#guide/tutorial/registerGuideStage';
import { registerWindow } from '#ui/window/windows';
import { ExpeditionBoxPanel } from './ExpeditionBoxPanel';
import { ExpeditionController } from './ExpeditionController';
import { ExpeditionDispatchPanel } from './ExpeditionDispatchPanel';
import { ExpeditionManager } from './ExpeditionManager';
import { ExpeditionPanel } from './ExpeditionPanel';
import type { ExpeditionRow } from './records';

/**
 * Adds the window names to the shared type. Each key must match the string registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'expedition.ExpeditionPanel': ExpeditionPanel;
    'expedition.ExpeditionBoxPanel': ExpeditionBoxPanel;
    'expedition.ExpeditionDispatchPanel': ExpeditionDispatchPanel;
  }
}

registerController(ExpeditionController);
// The manager is fetched inside the callback, when the rows are handed over, not on import.
registerTable('expedition', (rows: Record<string, ExpeditionRow>) => ExpeditionManager.getInstance().parseConfig(rows));
registerRows('expeditionBox', () => ExpeditionManager.getInstance().boxes);
registerWindow('expedition.ExpeditionPanel', ExpeditionPanel);
registerWindow('expedition.ExpeditionBoxPanel', ExpeditionBoxPanel);
registerWindow('expedition.ExpeditionDispatchPanel', ExpeditionDispatchPanel);
registerJump(HandlerType.OPEN_EXPEDITION, () => GameDispatcher.send(EventName.OPEN_EXPEDITION_PANEL));
// The same stage name that ExpeditionPanel checks and ends.
registerGuideStage('EXPEDITION');
