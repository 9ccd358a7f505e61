import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { FightPlayBackMsgVo } from '#fight/data/messages';
import { PetQueuePosMsgVo } from '#hero/pet/messages';
import { PropRewardMsgVo } from '#items/prop/messages';
import { ArenaPlayerInfoMsgVo } from '../shared/messages';

export class HegemonyEmbattleHeroMsgVo extends BaseMsg {
  id = 0;
  level = new Int16();
  /** The hero's place, from 1 to 6. */
  pos = new Int8();
  star = new Int16();
  quality = new Int8();
}

export class HegemonyEmbattleMsgVo extends BaseMsg {
  /** One of `EmbattleId`. */
  embattleId = 0;
  godWeaponId = new Int16();
  heroList = [new HegemonyEmbattleHeroMsgVo()];
  petPosList = [new PetQueuePosMsgVo()];
}

/** A player with his defence teams. */
export class HegemonyPlayerMsgVo extends BaseMsg {
  playerId = new Int64();
  rank = new Int16();
  fight = 0;
  playerName = '';
  headPic = 0;
  score = 0;
  vipLv = new Int8();
  lv = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
  embattleList = [new HegemonyEmbattleMsgVo()];
  headFrame = new Int16();
  militaryLv = new Int16();
  petUnlockNum = new Int8();
}

export class HegemonyPlayerInfoMsgVo extends ArenaPlayerInfoMsgVo {
  militaryLv = new Int16();
}

export class C_HEGEMONY_DATA extends SteadyCmd {
  static readonly CMD = 52000;
}

export class M_HEGEMONY_DATA extends BaseMsg {
  static readonly MSG = 25242;
  topPlayerList = [new HegemonyPlayerMsgVo()];
  playerList = [new HegemonyPlayerMsgVo()];
  /** The player's rank; 0 if he has none. */
  rank = new Int16();
  higherRank = new Int16();
  fight = 0;
  /** The free challenges that the player has left. */
  leftCount = new Int8();
  myScore = 0;
  /** When the present or the next period begins; 0 if there is none. */
  startTime = 0;
}

export class C_HEGEMONY_REFRESH extends BaseCmd {
  static readonly CMD = 52001;
}

export class HegemonyBattleLogMsgVo extends BaseMsg {
  time = 0;
  /** 0: the attacker has won. */
  state = new Int8();
  attackPlayer = new HegemonyPlayerInfoMsgVo();
  defencePlayer = new HegemonyPlayerInfoMsgVo();
  /** 1 if the player can take revenge. */
  canAttack = new Int8();
  logId = 0;
}

export class C_HEGEMONY_LOG extends SteadyCmd {
  static readonly CMD = 52002;
}

export class M_HEGEMONY_LOG extends BaseMsg {
  static readonly MSG = 52002;
  battleLogs = [new HegemonyBattleLogMsgVo()];
  /** When the player has last opened the log. */
  logTime = 0;
}

/** Tells the server that the player has opened the log. */
export class C_HEGEMONY_LOG_TIME extends SteadyCmd {
  static readonly CMD = 52003;
}

export class C_HEGEMONY_PLAYER_INFO extends SteadyCmd {
  static readonly CMD = 52004;
  playerId = new Int64();
}

export class M_HEGEMONY_PLAYER_INFO extends BaseMsg {
  static readonly MSG = 52004;
  playerInfoList = [new HegemonyPlayerMsgVo()];
}

export class C_HEGEMONY_BATTLE extends FightCmd {
  static readonly CMD = 52005;
  /** For a revenge, the id of the other player's attack; else 0. */
  logId = 0;
  playerId = new Int64();
}

/** The result of a challenge. Its fights come in a message of their own. */
export class M_HEGEMONY_REPORT extends BaseMsg {
  static readonly MSG = 25244;
  result = new Int8();
  attacker = new HegemonyPlayerInfoMsgVo();
  defender = new HegemonyPlayerInfoMsgVo();
  itemList = [new PropRewardMsgVo()];
}

export class C_HEGEMONY_REPLAY extends FightCmd {
  static readonly CMD = 52006;
  logId = 0;
}

export class M_HEGEMONY_REPLAY extends BaseMsg {
  static readonly MSG = 25251;
  /** 1 if there are fights to play. */
  status = new Int8();
  fightList = [new FightPlayBackMsgVo()];
  result = new Int8();
  attackPlayer = new HegemonyPlayerInfoMsgVo();
  defencePlayer = new HegemonyPlayerInfoMsgVo();
}
