import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class CityWarDataMsgVo extends BaseMsg {
  battleTime = 0;
  atkHp = 0;
  atkId = new Int64();
  atkName = '';
  /** 1: Wei, 2: Wu, 3: Shu. The same goes for `defCamp`. */
  atkCamp = new Int8();
  atkPosX = new Int16();
  atkPosY = new Int16();
  /** How often this side has called for help. The same goes for `defHelpTimes`. */
  atkHelpTimes = new Int8();
  defHp = 0;
  defId = new Int64();
  defName = '';
  defCamp = new Int8();
  defPosX = new Int16();
  defPosY = new Int16();
  defHelpTimes = new Int8();
  defCityLv = new Int8();
  citySkinId = new Int16();
  cityPlateId = new Int16();
}

/** A war that has been declared on the player's city. */
export class CityWarWarnMsgVo extends BaseMsg {
  atkId = new Int64();
  atkName = '';
  atkPosX = new Int16();
  atkPosY = new Int16();
  atkHeadId = 0;
  /** 1: Wei, 2: Wu, 3: Shu. */
  atkCamp = new Int8();
  targetPosX = new Int16();
  targetPosY = new Int16();
  battleTime = 0;
}

/** Opens a rally or a raid. */
export class C_CITY_BATTLE_READY extends BaseCmd {
  static readonly CMD = 27160;
  posX = new Int16();
  posY = new Int16();
  /** 1: a rally, 2: a raid. */
  type = new Int8();
  /** 1: the short rally, 2: the long one, 0: a raid. */
  time = 0;
  formatId = new Int8();
  /** 1: it costs tokens, 2: marching orders, 3: nothing, by right of the player's office. */
  costType = new Int8();
}

export class C_CITY_BATTLE_INFO extends SteadyCmd {
  static readonly CMD = 42100;
  posX = new Int16();
  posY = new Int16();
}

/** The wars on one tile. */
export class M_CITY_BATTLE_INFO extends BaseMsg {
  static readonly MSG = 42100;
  posX = new Int16();
  posY = new Int16();
  list = [new CityWarDataMsgVo()];
}

/** The server sends all wars whenever one of them changes. */
export class M_CITY_BATTLE_LIST extends BaseMsg {
  static readonly MSG = 42101;
  list = [new CityWarDataMsgVo()];
}

export class M_CITY_BATTLE_WARN_LIST extends BaseMsg {
  static readonly MSG = 42102;
  list = [new CityWarWarnMsgVo()];
}

export class M_CITY_BATTLE_WARN_UPDATE extends BaseMsg {
  static readonly MSG = 42103;
  warnVo = new CityWarWarnMsgVo();
}

export class M_CITY_BATTLE_WARN_DELETE extends BaseMsg {
  static readonly MSG = 42104;
  atkId = new Int64();
}

/** Joins a war, which is identified by its tile and the player who began it. */
export class C_CITY_BATTLE_JOIN extends BaseCmd {
  static readonly CMD = 42105;
  posX = new Int16();
  posY = new Int16();
  atkId = new Int64();
  formatId = new Int8();
}

export class C_CITY_BATTLE_HELP extends SteadyCmd {
  static readonly CMD = 42106;
  posX = new Int16();
  posY = new Int16();
  /** 1: the camp's chat, 2: the other channel. */
  channel = new Int8();
  atkId = new Int64();
}
