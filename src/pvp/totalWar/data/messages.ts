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

export class TotalWarBasePlayerMsgVo extends BaseMsg {
  playerId = new Int64();
  name = '';
  avatar = 0;
  /** The VIP level. Numbers from 100 on mean that it is hidden. */
  vip = new Int8();
  level = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int8();
  headFrame = new Int16();
  fight = 0;
  militaryLv = new Int16();
}

/** A hero. The fields are plain numbers and not `Int8` or `Int16` objects, since a zone has thousands of heroes. */
export class TotalWarHeroMsgVo extends BaseMsg {
  heroId = 0;
  level = 0;
  quality = 0;
  star = 0;
  /** The hero's place, from 1 to 6. */
  pos = 0;
  fight = 0;
}

export class TotalWarDeployMsgVo extends BaseMsg {
  id = 0;
  godWeaponId = new Int16();
  heroList = [new TotalWarHeroMsgVo()];
  petList = [new PetQueuePosMsgVo()];
}

export class TotalWarPlayerMsgVo extends BaseMsg {
  playerinfo = new TotalWarBasePlayerMsgVo();
  rank = 0;
  score = 0;
  likeCount = 0;
  deployList = [new TotalWarDeployMsgVo()];
}

export class TotalWarPlayerInfoMsgVo extends BaseMsg {
  playerInfo = new TotalWarBasePlayerMsgVo();
  score = 0;
  oldScore = 0;
  rank = new Int16();
  oldRank = new Int16();
}

export class TotalWarGroupMsgVo extends BaseMsg {
  attackPlayer = new TotalWarPlayerMsgVo();
  defencePlayer = new TotalWarPlayerMsgVo();
  battleTime = 0;
  battleId = 0;
  zoneId = new Int8();
  /** The round. 1: of 64 players, 2: of 32, and so on to 6, the final. */
  groupType = new Int8();
  /** The match's place in its round. The winners of two neighbours meet in the next round. */
  groupId = new Int8();
  /** 0: the attacker has won, 1: the defender has won, 2: open. */
  state = new Int8();
}

export class TotalWarBattleRecordMsgVo extends BaseMsg {
  attackerHeroList = [new TotalWarHeroMsgVo()];
  defenderHeroList = [new TotalWarHeroMsgVo()];
  /** 0: the attacker has won, 1: the defender has won. */
  state = new Int8();
  playbackId = '';
}

export class TotalWarLogMsgVo extends BaseMsg {
  time = 0;
  /** 0: the attacker has won. */
  state = new Int8();
  attackPlayer = new TotalWarPlayerInfoMsgVo();
  defencePlayer = new TotalWarPlayerInfoMsgVo();
  logId = 0;
}

export class TotalWarRankMsgVo extends BaseMsg {
  rank = new Int16();
  playerInfo = new TotalWarBasePlayerMsgVo();
  score = 0;
}

export class TotalWarTaskMsgVo extends BaseMsg {
  id = new Int16();
  /** The player's progress. */
  num = 0;
  /** 1: locked, 2: claimable, 3: claimed. */
  status = new Int8();
}

export class C_TOTAL_WAR_DATA extends SteadyCmd {
  static readonly CMD = 52400;
}

export class M_TOTAL_WAR_DATA extends BaseMsg {
  static readonly MSG = 25342;
  myRank = new Int16();
  myFight = 0;
  /** The player's challenges today. The first ones are free. */
  attackCount = new Int8();
  myScore = 0;
  /** When the season began; 0 if there is none. */
  beginTime = 0;
  seasonId = new Int16();
  /** When the player can ask for another opponent. */
  cd = 0;
  playerList = [new TotalWarPlayerMsgVo()];
  /** 1 if the opponent is hidden. */
  secretPlayer = new Int8();
  /** How often the player has liked others today. The client allows it once. */
  likeCount = new Int8();
  /** The player's zone in the knockout, from 1 to 10; 0 if he isn't in it. */
  zoneId = new Int8();
  likePlayerIdList = [new Int64()];
}

export class C_TOTAL_WAR_REFRESH extends BaseCmd {
  static readonly CMD = 52401;
}

export class M_TOTAL_WAR_REFRESH extends BaseMsg {
  static readonly MSG = 52401;
  /** When the player can ask for another opponent. */
  cd = 0;
  /** 1 if the opponent is hidden. */
  secretPlayer = new Int8();
  playerList = [new TotalWarPlayerMsgVo()];
}

/** Challenges the opponent whom the server has matched. */
export class C_TOTAL_WAR_BATTLE extends FightCmd {
  static readonly CMD = 52402;
}

export class M_TOTAL_WAR_REPORT extends BaseMsg {
  static readonly MSG = 25346;
  result = new Int8();
  attacker = new TotalWarPlayerInfoMsgVo();
  defender = new TotalWarPlayerInfoMsgVo();
  awardList = [new PropRewardMsgVo()];
}

export class C_TOTAL_WAR_PLAYBACK extends FightCmd {
  static readonly CMD = 52403;
  logId = 0;
}

/** The fights of a challenge, or of a replay that was asked for. */
export class M_TOTAL_WAR_PLAYBACK extends BaseMsg {
  static readonly MSG = 25352;
  /** 1 if there are fights to play. */
  status = new Int8();
  fightList = [new FightPlayBackMsgVo()];
  result = new Int8();
  attacker = new TotalWarPlayerInfoMsgVo();
  defencer = new TotalWarPlayerInfoMsgVo();
}

export class C_TOTAL_WAR_LOG extends SteadyCmd {
  static readonly CMD = 52404;
}

export class M_TOTAL_WAR_LOG extends BaseMsg {
  static readonly MSG = 52404;
  list = [new TotalWarLogMsgVo()];
}

/** Tells the server that the player has opened the log. */
export class C_TOTAL_WAR_LOG_TIME extends SteadyCmd {
  static readonly CMD = 52405;
}

export class C_TOTAL_WAR_RANK extends SteadyCmd {
  static readonly CMD = 52406;
  /** The grade; 0 for all players. */
  grade = new Int8();
}

export class M_TOTAL_WAR_RANK extends BaseMsg {
  static readonly MSG = 52406;
  list = [new TotalWarRankMsgVo()];
}

export class C_TOTAL_WAR_PLAYER_INFO extends SteadyCmd {
  static readonly CMD = 52407;
  playerId = new Int64();
}

export class M_TOTAL_WAR_PLAYER_INFO extends BaseMsg {
  static readonly MSG = 52407;
  player = new TotalWarPlayerMsgVo();
}

export class C_TOTAL_WAR_TOP_LIST extends SteadyCmd {
  static readonly CMD = 52408;
  season = new Int16();
  /** 1: the best of the player's zone, 2: by score, 3: by power, 4: by likes. */
  type = new Int8();
}

export class M_TOTAL_WAR_TOP_LIST extends BaseMsg {
  static readonly MSG = 52408;
  list = [new TotalWarPlayerMsgVo()];
}

export class M_TOTAL_WAR_TASK_LIST extends BaseMsg {
  static readonly MSG = 52409;
  taskList = [new TotalWarTaskMsgVo()];
}

export class C_TOTAL_WAR_TASK_GET extends SteadyCmd {
  static readonly CMD = 52410;
  id = new Int16();
}

export class M_TOTAL_WAR_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 52410;
  taskList = [new TotalWarTaskMsgVo()];
}

export class C_TOTAL_WAR_BATTLE_ZONE_INFO extends SteadyCmd {
  static readonly CMD = 52411;
  season = new Int16();
  battleZone = new Int8();
  /** The matches to ask for; empty for all of the zone. */
  battleIdList: number[] = [];
}

export class M_TOTAL_WAR_BATTLE_ZONE_INFO extends BaseMsg {
  static readonly MSG = 25361;
  seasonId = new Int16();
  zoneId = new Int8();
  /** The matches that were asked for; empty for all of the zone. */
  battleIdLlist = [0];
  groupList = [new TotalWarGroupMsgVo()];
}

export class C_TOTAL_WAR_BATTLE_DETAIL extends SteadyCmd {
  static readonly CMD = 52412;
  season = new Int16();
  zoneId = new Int8();
  battleId = 0;
}

export class M_TOTAL_WAR_BATTLE_DETAIL extends BaseMsg {
  static readonly MSG = 25363;
  seasonId = new Int16();
  zoneId = new Int8();
  battleId = 0;
  attacker = [new TotalWarBasePlayerMsgVo()];
  defender = [new TotalWarBasePlayerMsgVo()];
  /** 0: the attacker has won, 1: the defender has won. */
  state = new Int8();
  battleList = [new TotalWarBattleRecordMsgVo()];
}

export class C_TOTAL_WAR_TOP_PLAYBACK extends FightCmd {
  static readonly CMD = 52413;
  seasonId = new Int16();
  zoneId = new Int8();
  battleId = 0;
  playbackId = '';
}

export class M_TOTAL_WAR_TOP_PLAYBACK extends BaseMsg {
  static readonly MSG = 25365;
  seasonId = new Int16();
  zoneId = new Int8();
  battleId = 0;
  playbackId = '';
  fightList = [new FightPlayBackMsgVo()];
  /** 0: the attacker has won. */
  result = new Int8();
  attacker = [new TotalWarBasePlayerMsgVo()];
  defencer = [new TotalWarBasePlayerMsgVo()];
}

/** Likes a player. The server doesn't answer this. */
export class C_TOTAL_WAR_LIKE extends SteadyCmd {
  static readonly CMD = 52414;
  playerId = new Int64();
}

export class M_TOTAL_WAR_TOP_UPDATE extends BaseMsg {
  static readonly MSG = 52415;
  /** The matches that have changed. */
  battleIdList = [0];
}
