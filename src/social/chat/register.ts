/*
 * Works through its side effects: importing it registers the controller, window, tag and jump of
 * the chat, and gives the HUD its chat line.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { registerTag } from '#engine/theme/tags';
import { registerJump } from '#guide/functionOpen/jumps';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { ChatController } from './ChatController';
import { ChatInputBar } from './ChatInputBar';
import { ChatPanel } from './ChatPanel';
import { HudChatLine } from './HudChatLine';

/**
 * Merges the name into `Windows`. It has to match the name registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'chat.ChatPanel': ChatPanel;
  }
}

registerController(ChatController);
registerWindow('chat.ChatPanel', ChatPanel);
registerTag('ChatInputBar', ChatInputBar);
registerJump(HandlerType.SHOW_GOODS_TIPS, ([tid]) => {
  // An id that is not a number is ignored.
  if (typeof tid === 'number') GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, tid);
});
// A factory, so no line is built until it is called.
hudQuestions.makeView.chatLine = () => new HudChatLine();
