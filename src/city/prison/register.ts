/*
 * Ties the prison to the rest of the game as a side effect of being imported: its controller, its
 * two windows by name, the jump that opens it and the answer to a question that item tips ask.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { registerWindow } from '#ui/window/windows';
import { PrisonController } from './PrisonController';
import { PrisonLovePanel } from './PrisonLovePanel';
import { PrisonManager } from './PrisonManager';
import { PrisonPanel } from './PrisonPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'prison.PrisonPanel': PrisonPanel;
    'prison.PrisonLovePanel': PrisonLovePanel;
  }
}

const manager = () => PrisonManager.getInstance();

registerController(PrisonController);
registerWindow('prison.PrisonPanel', PrisonPanel);
registerWindow('prison.PrisonLovePanel', PrisonLovePanel);
// Sends the event instead of opening the window itself; PrisonController listens for it and
// creates the panel.
registerJump(HandlerType.OPEN_PRISON_PANEL, () => GameDispatcher.send(EventName.OPEN_PRISON_PANEL));
// Items that don't catch anyone get false, however full the prison is. The manager is looked up at
// each question, not at import.
tipQuestions.isPrisonFull = (tid) => manager().isCatchItem(tid) && manager().isFullInPrison();
