/*
 * Adds the friends' events and the data that each carries to the bus's `BusData`, so that senders
 * and listeners are checked against the same types. An event typed `undefined` carries no data.
 */
import type { FriendChatCacheVo } from './FriendChatCacheVo';

declare module '#core/bus/EventName' {
  interface BusData {
    ADD_FRIEND_CHAT: FriendChatCacheVo;
    CLOSE_FRIENDAPPLY_VIEW: undefined;
    CLOSE_PRIVATECHAT_VIEW: undefined;
    OPEN_ADDFRIEND_VIEW: undefined;
    OPEN_BLACKLIST_VIEW: undefined;
    OPEN_FRIENDAPPLY_VIEW: undefined;
    /** Carries a `FriendTabType`. */
    OPEN_FRIEND_VIEW: number | undefined;
    /**
     * `playerName` can be empty: a row of the chat list sends only the id with it.
     */
    OPEN_PRIVATECHAT_VIEW: { playerId: string; playerName: string; needAnmation?: boolean };
    /** Carries a player's id. If his data isn't known yet, it is loaded first. */
    PLAYER_PRIVATE_CHAT: string;
    REPLY_FRIENDAPPLY_DATA: { playerId: string; reply: number };
    SEND_BLACKLIST_ADD: string;
    SEND_BLACKLIST_DEL: string;
    /**
     * A line has no id of its own, so the player and the time of sending name it together.
     */
    SEND_CHATCACHE_DEL: { playerId: string; sendTime: number };
    SEND_CHATCACHE_REQ: string;
    SEND_FRIEND_CHAT: { playerId: string; content: string };
    SEND_FRIEND_DEL: string;
    SEND_FRIEND_LIST: undefined;
    UPDATE_BLACKLIST_VIEW: undefined;
    UPDATE_CHATCACHE_VIEW: undefined;
    UPDATE_FRIENDAPPLY_VIEW: undefined;
    UPDATE_FRIEND_BRIEF_VIEW: undefined;
    UPDATE_FRIEND_CONTACT_VIEW: undefined;
  }
}
