import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SysParamManager } from '#core/config/SysParamManager';
import { SystemItemType } from '#core/config/SystemItemType';
import { Message } from '#ui/message/Message';
import { FriendManager, PARAM_PRIVATE_CHAT_LEVEL } from './FriendManager';

const TEXT_CHAT_OPENS_AT = 1000839;

/** If not, the player is told when he may. */
export function mayChatInPrivate(): boolean {
  const { isPrivateChatOpen } = FriendManager.getInstance();
  if (!isPrivateChatOpen) Message.say(TEXT_CHAT_OPENS_AT, param(PARAM_PRIVATE_CHAT_LEVEL));
  return isPrivateChatOpen;
}

/** If not, the player is told, in the words of the parameter that is the limit. */
export function hasRoom(list: readonly unknown[], limitId: number): boolean {
  if (list.length < param(limitId)) return true;
  Message.show(SysParamManager.getInstance().getSysParam(limitId)?.des ?? '');
  return false;
}

export function askToBlackList(playerId: string): void {
  if (hasRoom(FriendManager.getInstance().blackList, SystemItemType.BLACK_LIMIT_NUM))
    GameDispatcher.send(EventName.SEND_BLACKLIST_ADD, playerId);
}
