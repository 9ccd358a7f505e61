import type { FriendApplyMsgVo, FriendMsgVo, PrivateBriefCacheMsgVo } from './messages';

export type PlayerMsg = Omit<FriendApplyMsgVo, 'gPropertyList'>;
export type SpeakerMsg = Omit<PrivateBriefCacheMsgVo, 'chatMsg' | 'gPropertyList'>;

/** What the friends' lists and private chats know about another player. */
export class FriendBaseVo {
  playerId = '';
  playerName = '';
  headId = 0;
  vipLvl = 0;
  lvl = 0;
  fight = 0;
  officeId = 0;
  campId = 0;
  jueWeiLvl = 0;
  headFrameId = 1;
  titleId = 0;

  setData(record: PlayerMsg): this {
    this.setNameAndLooks(record);
    this.fight = record.fight;
    this.vipLvl = record.vipLvl.value;
    this.lvl = record.lvl.value;
    this.jueWeiLvl = record.jueWeiLvl.value;
    return this;
  }

  /** Takes the data that is sent with a private line. It doesn't include the player's power. */
  setSpeaker(record: SpeakerMsg): this {
    this.setNameAndLooks(record);
    this.vipLvl = record.vipLv.value;
    this.lvl = record.lv.value;
    this.titleId = record.titleId;
    return this;
  }

  private setNameAndLooks(record: PlayerMsg | SpeakerMsg): void {
    this.playerId = record.playerId.toString();
    this.playerName = record.playerName;
    this.headId = record.headId;
    this.campId = record.campId.value;
    this.officeId = record.officeId.value;
    this.headFrameId = record.headFrameId.value;
  }
}

export class FriendVo extends FriendBaseVo {
  isOnline = 0;
  /** When the player went offline, in the server's seconds; 0 or less if that isn't known. */
  time = 0;

  override setData(record: FriendMsgVo): this {
    this.isOnline = record.isOnline.value;
    this.time = record.time;
    return super.setData(record);
  }
}

export class FriendApplyVo extends FriendBaseVo {}

export class FriendBlackVo extends FriendBaseVo {}
