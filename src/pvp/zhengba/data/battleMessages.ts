import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { FightCmd } from '#core/wire/FightCmd';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { FightPlayBackMsgVo } from '#fight/data/messages';

/** One side of a fight. */
export class ZhengbaBattleCityCampMsgVo extends BaseMsg {
  playerId = new Int64();
  playerName = '';
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  playerCamp = new Int8();
  playerPost = new Int8();
  playerAvatar = 0;
  remainTroops = 0;
  initTroops = 0;
  maxTroops = 0;
}

/** The present fight in a city. */
export class ZhengbaBattleCityReportMsgVo extends BaseMsg {
  /** 0: a fight between the queues, 1: a duel. */
  type = new Int8();
  city_id = 0;
  report_id = '';
  /** 0: the attacker wins. */
  result = new Int8();
  attacker = new ZhengbaBattleCityCampMsgVo();
  defender = new ZhengbaBattleCityCampMsgVo();
  start_time = 0;
  over_time = 0;
}

export class C_ZHENGBA_BATTLE_CITY_REPORT extends SteadyCmd {
  static readonly CMD = 53050;
  cityId = 0;
}

export class M_ZHENGBA_BATTLE_CITY_REPORT extends BaseMsg {
  static readonly MSG = 53050;
  report = new ZhengbaBattleCityReportMsgVo();
}

/** The armies of each camp in a city's battle. */
export class ZhengbaBattleCityCounterMsgVo extends BaseMsg {
  city_id = 0;
  wei = new Int16();
  shu = new Int16();
  wu = new Int16();
  qun = new Int16();
}

export class M_ZHENGBA_BATTLE_CITY_COUNTER extends BaseMsg {
  static readonly MSG = 53051;
  counter = [new ZhengbaBattleCityCounterMsgVo()];
}

export class C_ZHENGBA_BATTLE_CITY_PK extends BaseCmd {
  static readonly CMD = 53052;
  formationId = 0;
}

/** The duel has begun. */
export class M_ZHENGBA_BATTLE_CITY_PK extends BaseMsg {
  static readonly MSG = 53052;
  cityId = 0;
}

export class C_ZHENGBA_BATTLE_CITY_PANEL extends SteadyCmd {
  static readonly CMD = 53053;
  cityId = 0;
}

/** The remaining free duels and calls. The server also sends this without a request. */
export class M_ZHENGBA_BATTLE_CITY_PANEL extends BaseMsg {
  static readonly MSG = 53053;
  pkTimes = new Int16();
  callTimes = new Int16();
}

export class ZhengbaBattleCityArmyMsgVo extends BaseMsg {
  playerId = new Int64();
  formationId = 0;
  playerName = '';
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  playerCamp = new Int8();
  /** 0: an attacker, 1: a defender. */
  armyType = new Int8();
  /** One of `ZhengbaArmyOpType`. */
  armyStatus = new Int8();
}

export class M_ZHENGBA_BATTLE_CITY_ARMY_LIST extends BaseMsg {
  static readonly MSG = 53054;
  cityId = 0;
  attacker = [new ZhengbaBattleCityArmyMsgVo()];
  defender = [new ZhengbaBattleCityArmyMsgVo()];
}

export class ZhengbaBattleCityCallUpMsgVo extends BaseMsg {
  id = new Int16();
  playerId = new Int64();
  playerName = '';
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  playerCamp = new Int8();
  playerPost = new Int8();
  overTime = 0;
  cityId = 0;
  /** The armies that have answered. */
  count = new Int8();
}

export class C_ZHENGBA_BATTLE_CITY_CALL_UP extends BaseCmd {
  static readonly CMD = 53055;
  formationId = 0;
}

/** New calls for help. */
export class M_ZHENGBA_BATTLE_CITY_CALL_UP extends BaseMsg {
  static readonly MSG = 53055;
  callUpList = [new ZhengbaBattleCityCallUpMsgVo()];
}

export class M_ZHENGBA_BATTLE_CITY_CALL_UP_LIST extends BaseMsg {
  static readonly MSG = 53056;
  callUpList = [new ZhengbaBattleCityCallUpMsgVo()];
}

export class C_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN extends BaseCmd {
  static readonly CMD = 53057;
  formationId = 0;
  callId = new Int16();
}

export class M_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN extends BaseMsg {
  static readonly MSG = 53057;
  formationId = 0;
  cityId = 0;
}

export class M_ZHENGBA_BATTLE_CITY_CALL_UP_DELETE extends BaseMsg {
  static readonly MSG = 53058;
  idList = [new Int16()];
}

export class ZhengbaBattleCityHeroMsgVo extends BaseMsg {
  heroId = 0;
  heroLv = new Int16();
  fight = 0;
  /** The hero's place, from 1 to 6. */
  pos = new Int8();
  star = new Int16();
  quality = new Int8();
}

export class ZhengbaBattleCityLogPlayerMsgVo extends BaseMsg {
  /** 0 for a city's garrison. */
  serverId = 0;
  playerId = new Int64();
  playerName = '';
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  playerCamp = new Int8();
  playerAvatar = 0;
  headFrame = new Int16();
  killNum = 0;
  deadNum = 0;
  playerLvl = new Int16();
  heroList = [new ZhengbaBattleCityHeroMsgVo()];
}

/** A fight that can be replayed. As a side, 0 means the attacker. */
export class ZhengbaBattleCityBattleLogMsgVo extends BaseMsg {
  attacker = new ZhengbaBattleCityLogPlayerMsgVo();
  defender = new ZhengbaBattleCityLogPlayerMsgVo();
  /** 0: a fight between the queues, 1: a duel. */
  type = new Int8();
  time = 0;
  playbackId = '';
  winSide = new Int8();
}

export class C_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST extends SteadyCmd {
  static readonly CMD = 53059;
  cityId = 0;
}

export class M_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST extends BaseMsg {
  static readonly MSG = 53059;
  cityId = 0;
  logList = [new ZhengbaBattleCityBattleLogMsgVo()];
}

/** A line of a city's war log. */
export class ZhengbaBattleCityLogMsgVo extends BaseMsg {
  time = 0;
  /** 1: a fight, 2: the capture of the city. */
  type = new Int8();
  /** 0: the attacker has won. */
  result = new Int8();
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  attackerCampId = new Int8();
  attackerPlayerName = '';
  /** 1: Wei, 2: Shu, 3: Wu, 4: Qun. */
  defenderCampId = new Int8();
  defenderPlayerName = '';
  cityName = '';
}

export class M_ZHENGBA_BATTLE_CITY_LOG_LIST extends BaseMsg {
  static readonly MSG = 53060;
  logList = [new ZhengbaBattleCityLogMsgVo()];
}

export class C_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK extends FightCmd {
  static readonly CMD = 53061;
  cityId = 0;
  playbackId = '';
}

export class M_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK extends BaseMsg {
  static readonly MSG = 31029;
  cityId = 0;
  playbackId = '';
  success = new Int8();
  playbackList = [new FightPlayBackMsgVo()];
  battleLogInfo = [new ZhengbaBattleCityBattleLogMsgVo()];
}

export class C_ZHENGBA_INSPIRE extends BaseCmd {
  static readonly CMD = 53062;
  formationId = 0;
}

export class M_ZHENGBA_INSPIRE extends BaseMsg {
  static readonly MSG = 53062;
  cityId = 0;
}
