import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { MapAwardBaseMsgVo } from '#warmap/tile/records';

/** A player who applies to govern a city. */
class MapWarRankMsgVo extends BaseMsg {
  playerId = new Int64();
  name = '';
  level = new Int16();
  kills = 0;
}

class OccupyCityMsgVo extends BaseMsg {
  posX = new Int16();
  posY = new Int16();
  mapName = '';
}

/** The place of a city, and the base for commands about one city. */
export class CityCmdVo extends BaseCmd {
  posX = new Int16();
  posY = new Int16();
}

class ApplicationCmd extends CityCmdVo {
  /** 1: to run for governor, 2: to rebuild the city, 3: to repair its guard. */
  type = new Int8();
}

/** The base for answers that only report success or an error. */
export class CityResultMsg extends BaseMsg {
  /** 0 for success, else the id of the error's text. */
  errorCode = 0;
  posX = new Int16();
  posY = new Int16();
}

export class M_MAP_REBUILD_DATA extends BaseMsg {
  static readonly MSG = 27030;
  killsRank = [new MapWarRankMsgVo()];
  costProps = [new MapAwardBaseMsgVo()];
  endTime = 0;
  isApply = new Int8();
  occupyCityPosArray = [new OccupyCityMsgVo()];
  repairCostProps = [new MapAwardBaseMsgVo()];
  /** How much of the city's guard a repair restores, in hundredths of a percent. */
  fixPercent = new Int16();
}

export class M_MAP_REBUILD_APPLY extends BaseMsg {
  static readonly MSG = 47204;
  /**
   * 0 for success, 1: not a city of his nation, 2 or 4: not open now, 3: he has applied before, 5: he can't pay, 6: he
   * governs another city, 7: he has applied, 8: too late.
   */
  errorId = new Int8();
}

/** How many builds the player has left at famous cities. */
export class M_FAMOUS_CITY_INFO extends BaseMsg {
  static readonly MSG = 47210;
  freeCount = 0;
  buyCount = 0;
  nextFreeTime = 0;
}

export class M_CAPITAL_INFO extends BaseMsg {
  static readonly MSG = 47211;
  freeCount = 0;
  buyCount = 0;
  todayCount = 0;
}

export class C_MAP_REBUILD_DATA extends ApplicationCmd {
  static readonly CMD = 47203;
}

export class C_MAP_REBUILD_APPLY extends ApplicationCmd {
  static readonly CMD = 47204;
}

export class C_MAP_REPAIR extends ApplicationCmd {
  static readonly CMD = 47205;
}

export class C_MAP_CITY_EVACUATE extends CityCmdVo {
  static readonly CMD = 47206;
}

export class M_MAP_CITY_EVACUATE extends CityResultMsg {
  static readonly MSG = 47206;
}

export class C_COUNTRY_CITY_GIVE_UP extends CityCmdVo {
  static readonly CMD = 47207;
}

export class M_COUNTRY_CITY_GIVE_UP extends CityResultMsg {
  static readonly MSG = 47207;
}

export class C_FAMOUS_CITY_BUILD extends CityCmdVo {
  static readonly CMD = 47212;
}

export class M_FAMOUS_CITY_BUILD extends CityResultMsg {
  static readonly MSG = 47212;
}

export class C_FAMOUS_CITY_GIVE_UP extends CityCmdVo {
  static readonly CMD = 47213;
}

export class M_FAMOUS_CITY_GIVE_UP extends CityResultMsg {
  static readonly MSG = 47213;
}

export class C_CAPITAL_BUILD extends CityCmdVo {
  static readonly CMD = 47214;
}

export class M_CAPITAL_BUILD extends CityResultMsg {
  static readonly MSG = 47214;
}

export class M_SEIZE_POS_CHECK_REACH extends CityResultMsg {
  static readonly MSG = 47402;
}
