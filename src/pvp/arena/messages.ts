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

export class ArenaPlayerHeroListMsgVo extends BaseMsg {
  id = 0;
  level = new Int16();
  fight = 0;
  /** The hero's place, from 1 to 6. */
  pos = new Int8();
  star = new Int16();
  quality = new Int8();
}

/** A player with his defence team. */
export class ArenaPlayerMsgVo extends BaseMsg {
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
  heroList = [new ArenaPlayerHeroListMsgVo()];
  headFrame = new Int16();
  godWeaponId = new Int16();
  petUnlockNum = new Int8();
  petPosList = [new PetQueuePosMsgVo()];
}

export class C_ARENA_DATA extends SteadyCmd {
  static readonly CMD = 50500;
}

export class M_ARENA_DATA extends BaseMsg {
  static readonly MSG = 25002;
  topPlayerList = [new ArenaPlayerMsgVo()];
  playerList = [new ArenaPlayerMsgVo()];
  /** The player's rank; 0 if he has none. */
  rank = new Int16();
  higherRank = new Int16();
  fight = 0;
  /** The free challenges that the player has left. */
  leftCount = new Int8();
  seasonEndTime = 0;
  myScore = 0;
  /** The player's challenges in this season. The awards count them. */
  attackCount = 0;
}

export class C_ARENA_REFRESH extends BaseCmd {
  static readonly CMD = 50501;
}

export class ArenaBattleLogMsgVo extends BaseMsg {
  time = 0;
  /** 0: the attacker has won. */
  state = new Int8();
  attackPlayer = new ArenaPlayerInfoMsgVo();
  defencePlayer = new ArenaPlayerInfoMsgVo();
  /** 1 if the player can take revenge. */
  canAttack = new Int8();
  logId = 0;
}

export class C_ARENA_LOG extends SteadyCmd {
  static readonly CMD = 50502;
}

export class M_ARENA_LOG extends BaseMsg {
  static readonly MSG = 50502;
  battleLogs = [new ArenaBattleLogMsgVo()];
  /** When the player has last opened the log. */
  logTime = 0;
}

/** Tells the server that the player has opened the log. */
export class C_ARENA_LOG_TIME extends SteadyCmd {
  static readonly CMD = 50503;
}

export class ReachRewardMsgVo extends BaseMsg {
  id = new Int8();
  /** 0: locked, 1: claimable, 2: claimed. */
  receiveState = new Int8();
}

export class C_ARENA_AWARD extends SteadyCmd {
  static readonly CMD = 50504;
}

/** The states of all rewards in the table. */
export class M_ARENA_AWARD extends BaseMsg {
  static readonly MSG = 50504;
  rewardStateArr = [new ReachRewardMsgVo()];
}

export class C_ARENA_AWARD_GAINS extends SteadyCmd {
  static readonly CMD = 50505;
  id = new Int8();
}

export class ArenaRankMsgVo extends BaseMsg {
  rank = new Int8();
  fight = 0;
  headPic = 0;
  level = new Int16();
  name = '';
  vipLvl = new Int16();
}

export class C_ARENA_RANK extends SteadyCmd {
  static readonly CMD = 50506;
}

export class M_ARENA_RANK extends BaseMsg {
  static readonly MSG = 50506;
  rankList = [new ArenaRankMsgVo()];
}

export class C_ARENA_PLAYER_INFO extends SteadyCmd {
  static readonly CMD = 50507;
  playerId = new Int64();
}

export class M_ARENA_PLAYER_INFO extends BaseMsg {
  static readonly MSG = 50507;
  playerInfoList = [new ArenaPlayerMsgVo()];
}

export class C_ARENA_BATTLE extends FightCmd {
  static readonly CMD = 50508;
  /** For a revenge, the id of the other player's attack; else 0. */
  logId = 0;
  playerId = new Int64();
}

/** The result of a challenge. The server sends this before the fight. */
export class M_ARENA_REPORT extends BaseMsg {
  static readonly MSG = 25004;
  result = new Int8();
  attacker = new ArenaPlayerInfoMsgVo();
  defender = new ArenaPlayerInfoMsgVo();
  itemList = [new PropRewardMsgVo()];
}

export class C_ARENA_REPLAY extends FightCmd {
  static readonly CMD = 50509;
  logId = 0;
}

export class M_ARENA_REPLAY extends BaseMsg {
  static readonly MSG = 25015;
  /** 1 if there is a fight to play. */
  status = new Int8();
  fightList = [new FightPlayBackMsgVo()];
  /** 0: the attacker has won. */
  result = new Int8();
  attackPlayer = new ArenaPlayerInfoMsgVo();
  defencePlayer = new ArenaPlayerInfoMsgVo();
}
