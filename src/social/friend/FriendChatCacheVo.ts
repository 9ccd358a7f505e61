import { fillFrom } from '#core/wire/values';
import type { FriendChatCacheMsgVo, PrivateBriefCacheMsgVo } from './messages';

/** A line in a private chat. */
export class FriendChatCacheVo {
  /** The id of the other player, even if the line is the player's own. */
  playerId = '';
  /** The text as it was typed. */
  content = '';
  sendTime = 0;
  talkFrameId = 0;
  isSelf = 0;

  setData(playerId: string, line: FriendChatCacheMsgVo): this {
    this.playerId = playerId;
    fillFrom(this, line);
    return this;
  }
}

/** A private chat with its last line. `FriendManager` has the data about the other player. */
export class FriendBriefCacheVo {
  playerId = '';
  content = '';
  sendTime = 0;
  talkFrameId = 0;
  /** The last line that the server has sent. It is shown again if the player's next line is refused. */
  received: FriendChatCacheVo | null = null;

  setData(line: FriendChatCacheVo): this {
    const { playerId, content, sendTime, isSelf } = line;
    if (!isSelf) this.received = line;
    return Object.assign(this, { playerId, content, sendTime });
  }

  setData2({ playerId, chatMsg }: PrivateBriefCacheMsgVo): this {
    this.talkFrameId = chatMsg.talkFrameId.value;
    return this.setData(new FriendChatCacheVo().setData(playerId.toString(), chatMsg));
  }
}
