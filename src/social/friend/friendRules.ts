import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SysParamManager } from '#core/config/SysParamManager';
import { SystemItemType } from '#core/config/SystemItemType';
import { Message } from '#ui/message/Message';
import { FriendManager, PARAM_PRIVATE_CHAT_LEVEL } from './FriendManager';

const TEXT_CHAT_OPENS_AT = 1000839;

/** Returns false if private chats aren't open yet, and tells the player from which level they are. */
export function mayChatInPrivate(): boolean {
  const { isPrivateChatOpen } = FriendManager.getInstance();
  if (!isPrivateChatOpen) Message.say(TEXT_CHAT_OPENS_AT, param(PARAM_PRIVATE_CHAT_LEVEL));
  return isPrivateChatOpen;
}

/** Returns false if the list is full, and shows the text of the parameter `limitId`. */
export function hasRoom(list: readonly unknown[], limitId: number): boolean {
  if (list.length < param(limitId)) return true;
  Message.show(SysParamManager.getInstance().getSysParam(limitId)?.des ?? '');
  return false;
}

export function askToBlackList(playerId: string): void {
  if (hasRoom(FriendManager.getInstance().blackList, SystemItemType.BLACK_LIMIT_NUM))
    GameDispatcher.send(EventName.SEND_BLACKLIST_ADD, playerId);
}
