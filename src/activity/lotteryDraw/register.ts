/*
 * Hooks the lottery into the client when the module is imported: its controller, the rows of its
 * table, three windows, a tag, a jump and a question that the tips ask. The manager is fetched
 * inside callbacks, so running this module doesn't itself create it.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerTag } from '#engine/theme/tags';
import { registerJump } from '#guide/functionOpen/jumps';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { registerWindow } from '#ui/window/windows';
import { LotteryTabType } from './LotteryDrawConst';
import { LotteryDrawController } from './LotteryDrawController';
import { LotteryDrawManager } from './LotteryDrawManager';
import { LotteryDrawPanel } from './LotteryDrawPanel';
import { LotteryTypeButton } from './LotteryTypeButton';
import { LotteryDrawLogView, LotteryDrawPreviewView } from './windows';

/**
 * Merges the window names into the shared `Windows` interface, which exists for the compiler and
 * does nothing at run time. A new window therefore needs an entry here and a `registerWindow` call
 * below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'lotteryDraw.LotteryDrawPanel': LotteryDrawPanel;
    'lotteryDraw.LotteryDrawLogView': LotteryDrawLogView;
    'lotteryDraw.LotteryDrawPreviewView': LotteryDrawPreviewView;
  }
}

registerController(LotteryDrawController);
registerRows('lotteryWheel', () => LotteryDrawManager.getInstance().wheels);
registerWindow('lotteryDraw.LotteryDrawPanel', LotteryDrawPanel);
registerWindow('lotteryDraw.LotteryDrawLogView', LotteryDrawLogView);
registerWindow('lotteryDraw.LotteryDrawPreviewView', LotteryDrawPreviewView);
registerTag('LotteryTypeButton', LotteryTypeButton);
// A jump that names no tab opens the silver one. A tab of 0 is kept, as `??` replaces only null
// and undefined.
registerJump(HandlerType.OPEN_LOTTERY, ([tab]) =>
  GameDispatcher.send(EventName.OPEN_LOTTERY_PANEL, { tabIndex: Number(tab ?? LotteryTabType.SILVER) }),
);
// The manager is asked anew on each call, so the answer isn't fixed at import.
tipQuestions.canTurnSecondWheel = () => LotteryDrawManager.getInstance().checkTypeTwoIsOpen();
