import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo, PropBaseMsgVo } from '#items/prop/messages';

/** What one hero has done in a battle. */
export class MapKDAMsgVo extends BaseMsg {
  /** 1: a hero, 2: a god weapon, 3: a pet. */
  type = new Int8();
  tid = 0;
  kills = 0;
  deaths = 0;
  prestige = 0;
  playerId = new Int64();
  playerName = '';
  playerHeadId = 0;
  returnNum = 0;
}

export class MapCampDetailLogMsgVo extends BaseMsg {
  campId = new Int8();
  totalHp = 0;
  leftHp = 0;
  heroList = [new MapKDAMsgVo()];
}

/** A battle log. If the army only gathered resources, there are no heroes on either side. */
export class MapReportMsgVo extends BaseMsg {
  fightId = new Int64();
  /** 0: the attacker has won, 1: he has lost. Higher numbers mean that there was no fight. */
  result = new Int8();
  time = 0;
  posX = new Int16();
  posY = new Int16();
  /** One of `MapType`. */
  type = new Int8();
  level = new Int16();
  targetName = '';
  targetMaxHp = 0;
  targetTotalHp = 0;
  targetLeftHp = 0;
  attackName = '';
  /** The attacker's nation. 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  /** The attacker's troops before the battle. */
  totalHp = 0;
  leftHp = 0;
  attackPosX = new Int16();
  attackPosY = new Int16();
  defendCampId = new Int8();
  ackHeadId = 0;
  /** The defender's head; for a famous boss, his `bossId`. */
  defHeadId = 0;
  /** What the attacker has won. */
  awards = [new PropBaseMsgVo()];
  /** What the defender has lost. */
  lossAwards = [new PropBaseMsgVo()];
  attackKDA = [new MapKDAMsgVo()];
  defendKDA = [new MapKDAMsgVo()];
  cityDefense = 0;
  maxCityDefense = 0;
  dropCityDefense = 0;
  waveIndex = new Int8();
  attackerId = new Int64();
  royalBattleDefCampId = new Int8();
  occupiedCampId = new Int8();
  campDetailList = [new MapCampDetailLogMsgVo()];
  dropAwardList = [new ComPropNumMsgVo()];
  /** How many of the wounded return, in hundredths of a percent. */
  returnHpPercent = 0;
}

/** The marks of read logs of one `MapBattleLogType`. Each mark is a tab and a log's id with "|" between them. */
class MapLogBubbleMsgVo extends BaseMsg {
  /** 1: battles, 2: scouts' reports. */
  type = new Int8();
  cachelist = [''];
}

/** The server sends all logs when the player enters the game, and later each new one. */
export class M_MAP_BATTLE_LOG extends BaseMsg {
  static readonly MSG = 42300;
  logs = [new MapReportMsgVo()];
}

export class C_MAP_BATTLE_LOG_DELETE extends SteadyCmd {
  static readonly CMD = 42301;
  list: Int64[] = [];
}

export class M_MAP_BATTLE_LOG_DELETE extends BaseMsg {
  static readonly MSG = 42301;
  list = [new Int64()];
}

/** Marks logs as read, with marks as in `MapLogBubbleMsgVo`. */
export class C_MAP_BATTLE_LOG_BUBBLE extends SteadyCmd {
  static readonly CMD = 42302;
  /** 1: battles, 2: scouts' reports. */
  type = new Int8();
  list: string[] = [];
}

export class M_MAP_BATTLE_LOG_BUBBLE extends BaseMsg {
  static readonly MSG = 42302;
  logs = [new MapLogBubbleMsgVo()];
}

/** Takes back the marks of logs that were deleted. */
export class C_MAP_BATTLE_LOG_BUBBLE_DELETE extends SteadyCmd {
  static readonly CMD = 42303;
  list: string[] = [];
  /** 1: battles, 2: scouts' reports. */
  type = new Int8();
}

/** The marks of read logs. Only the kinds of logs whose marks have changed are sent. */
export class M_MAP_BATTLE_LOG_CACHE_UPDATE extends BaseMsg {
  static readonly MSG = 42304;
  logs = [new MapLogBubbleMsgVo()];
}

export class C_BATTLE_LOG_SHARE extends BaseCmd {
  static readonly CMD = 42305;
  logId = new Int64();
  /** The chat's channel. 1: the world, 3: the nation, 5: the area. */
  channel = new Int8();
}

export class M_BATTLE_LOG_SHARE extends BaseMsg {
  static readonly MSG = 42305;
  /** 0: done, 1: the log is too old, 2: too soon after another, 3: too little gold, 4: not in this channel. */
  ret = new Int8();
}

export class M_BATTLE_LOG_SHARE_COUNT extends BaseMsg {
  static readonly MSG = 42306;
  /** How many logs the player has shared today. */
  count = 0;
}

/** Asks for a log that somebody has shared, by the two values of its link. */
export class C_GET_MAP_BATTLE_LOG extends FightCmd {
  static readonly CMD = 42307;
  key = '';
  logId = '';
}

export class M_GET_MAP_BATTLE_LOG extends BaseMsg {
  static readonly MSG = 42307;
  /** The player who has shared the log. */
  playerId = new Int64();
  /** His nation. 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  logs = [new MapReportMsgVo()];
}
