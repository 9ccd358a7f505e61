import { fillFrom } from '#core/wire/values';
import type { FriendChatCacheMsgVo, PrivateBriefCacheMsgVo } from './messages';

/** One private line. */
export class FriendChatCacheVo {
  /** The other player, also for the player's own lines. */
  playerId = '';
  /** As it was typed. */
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

/** A conversation with its latest line. Who the other is stands in the manager's dictionary. */
export class FriendBriefCacheVo {
  playerId = '';
  content = '';
  sendTime = 0;
  talkFrameId = 0;

  setData({ playerId, content, sendTime }: FriendChatCacheVo): this {
    return Object.assign(this, { playerId, content, sendTime });
  }

  setData2({ playerId, chatMsg }: PrivateBriefCacheMsgVo): this {
    this.talkFrameId = chatMsg.talkFrameId.value;
    return this.setData(new FriendChatCacheVo().setData(playerId.toString(), chatMsg));
  }
}
