import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { WireRecord } from '#core/wire/WireRecord';

/** The answers to a request for friendship. */
export const FriendReply = { REFUSE: 0, ACCEPT: 1 } as const;

export class FriendMsgVo extends WireRecord {
  playerId = new Int64();
  playerName = '';
  isOnline = new Int16();
  headId = 0;
  vipLvl = new Int16();
  lvl = new Int16();
  /** When the player went offline. */
  time = 0;
  fight = 0;
  /** The nation. 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int16();
  jueWeiLvl = new Int16();
  officeId = new Int16();
  headFrameId = new Int16();
}

/** A player who wants to become a friend. Blocked players are sent in the same form. */
export class FriendApplyMsgVo extends WireRecord {
  playerId = new Int64();
  playerName = '';
  headId = 0;
  vipLvl = new Int16();
  lvl = new Int16();
  fight = 0;
  campId = new Int16();
  jueWeiLvl = new Int16();
  officeId = new Int16();
  headFrameId = new Int16();
}

/** The level comes before the VIP level here. In the lists it is the other way round. */
export class M_FRIEND_ADD_REQUEST extends BaseMsg {
  static readonly MSG = 21009;
  playerId = new Int64();
  playerName = '';
  headId = 0;
  lvl = new Int16();
  vipLvl = new Int16();
  fight = 0;
  campId = new Int16();
  jueWeiLvl = new Int16();
  officeId = new Int16();
  headFrameId = new Int16();
}

export class C_FRIEND_LIST extends SteadyCmd {
  static readonly CMD = 46200;
}

export class M_FRIEND_LIST extends BaseMsg {
  static readonly MSG = 46201;
  list = [new FriendMsgVo()];
}

export class C_FRIEND_ADD_REQUEST extends SteadyCmd {
  static readonly CMD = 46202;
  playerName = '';
}

/** The player's request was sent to the other player. */
export class M_FRIEND_ADD_REQUEST_RES extends BaseMsg {
  static readonly MSG = 46203;
}

export class M_FRIEND_ADD_REQUEST_LIST extends BaseMsg {
  static readonly MSG = 46204;
  list = [new FriendApplyMsgVo()];
}

export class C_FRIEND_REPLY extends SteadyCmd {
  static readonly CMD = 46205;
  playerId = new Int64();
  /** 0: refused, 1: accepted. */
  reply = new Int8();
}

/** The server has accepted the player's answer to a request. */
export class M_FRIEND_REPLY extends BaseMsg {
  static readonly MSG = 46206;
  playerId = new Int64();
  /** 0: refused, 1: accepted. */
  reply = new Int8();
}

/** Another player has answered the player's request. */
export class M_FRIEND_RESPONESE extends BaseMsg {
  static readonly MSG = 46207;
  playerName = '';
  /** 0: refused, 1: accepted. */
  reply = new Int8();
}

export class M_FRIEND_INFO extends BaseMsg {
  static readonly MSG = 46208;
  friend = new FriendMsgVo();
}

export class C_FRIEND_DEL extends SteadyCmd {
  static readonly CMD = 46209;
  playerId = new Int64();
}

export class M_FRIEND_DEL extends BaseMsg {
  static readonly MSG = 46210;
  playerId = new Int64();
}

export class M_FRIEND_ON_OFF extends BaseMsg {
  static readonly MSG = 46211;
  playerId = new Int64();
  isOnline = new Int8();
  time = 0;
}

export class M_BLACK_LIST extends BaseMsg {
  static readonly MSG = 46220;
  list = [new FriendApplyMsgVo()];
}

export class C_BLACK_ADD extends SteadyCmd {
  static readonly CMD = 46221;
  playerId = new Int64();
}

/** A player has been blocked. */
export class M_BLACK_INFO extends BaseMsg {
  static readonly MSG = 46222;
  player = new FriendApplyMsgVo();
}

export class C_BLACK_DEL extends SteadyCmd {
  static readonly CMD = 46223;
  playerId = new Int64();
}

export class M_BLACK_DEL extends BaseMsg {
  static readonly MSG = 46224;
  playerId = new Int64();
}

export class FriendChatCacheMsgVo extends WireRecord {
  content = '';
  sendTime = 0;
  talkFrameId = new Int16();
}

export class PrivateBriefCacheMsgVo extends WireRecord {
  playerId = new Int64();
  playerName = '';
  lv = new Int16();
  vipLv = new Int16();
  headId = 0;
  officeId = new Int16();
  campId = new Int8();
  headFrameId = new Int16();
  titleId = 0;
  chatMsg = new FriendChatCacheMsgVo();
}

class SpeakerMsg extends BaseMsg {
  playerId = new Int64();
  playerName = '';
  lv = new Int16();
  vipLv = new Int16();
  headId = 0;
  officeId = new Int16();
  campId = new Int8();
  headFrameId = new Int16();
  titleId = 0;
}

export class C_PRIVATE_CHAT extends SteadyCmd {
  static readonly CMD = 46230;
  playerId = new Int64();
  content = '';
}

export class M_PRIVATE_CHAT extends SpeakerMsg {
  static readonly MSG = 12131;
  chatMsg = new FriendChatCacheMsgVo();
}

export class C_PRIVATE_CHAT_CACHE extends SteadyCmd {
  static readonly CMD = 46231;
  playerId = new Int64();
}

/** The unread lines of a private chat. */
export class M_PRIVATE_CHAT_CACHE extends SpeakerMsg {
  static readonly MSG = 12133;
  cacheMsgVo = [new FriendChatCacheMsgVo()];
}

/** Tells the server that a line was shown, so that it needn't be saved any longer. */
export class C_PRIVATE_CHAT_CACHE_DEL extends SteadyCmd {
  static readonly CMD = 46232;
  playerId = new Int64();
  sendTime = 0;
}

export class UnreadMsgVo extends WireRecord {
  playerId = new Int64();
  count = 0;
}

export class M_PRIVATE_CHAT_CACHE_NUM extends BaseMsg {
  static readonly MSG = 46233;
  list = [new UnreadMsgVo()];
}

export class M_PRIVATE_CHAT_INFO extends BaseMsg {
  static readonly MSG = 46234;
  briefCacheMsgVo = [new PrivateBriefCacheMsgVo()];
}
