import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import {
  MapAwardBaseMsgVo,
  MapCheckMsgVo,
  MapCollectMsgVo,
  MapMsgVo,
  MapPosMsgVo,
  MapRadarVo,
  MapSeizeMsgVo,
  MapSweepMsgVo,
  SpecialResourceMsgVo,
} from './records';

/** Asks for the tiles around the given one. */
export class C_MAP_LIST extends SteadyCmd {
  static readonly CMD = 41001;
  posX = new Int16();
  posY = new Int16();
}

/** The tiles around the requested one. Empty tiles are left out, but the client ignores an answer without any tile. */
export class M_MAP_LIST extends BaseMsg {
  static readonly MSG = 27011;
  posX = new Int16();
  posY = new Int16();
  mapList = [new MapMsgVo()];
  mapSeizeList = [new MapSeizeMsgVo()];
}

/** Tiles that have changed. */
export class M_MAP_LIST_UPDATE extends BaseMsg {
  static readonly MSG = 41002;
  mapList = [new MapMsgVo()];
  mapSeizeList = [new MapSeizeMsgVo()];
}

/** Asks for one tile as it is now. */
export class C_LOOK_OVER_MAP_DATA extends SteadyCmd {
  static readonly CMD = 41003;
  posX = new Int16();
  posY = new Int16();
}

export class M_LOOK_OVER_MAP_DATA extends BaseMsg {
  static readonly MSG = 41003;
  tile = new MapMsgVo();
}

export class C_MAP_VIEW extends SteadyCmd {
  static readonly CMD = 41004;
  targetX = new Int16();
  targetY = new Int16();
}

export class M_MAP_VIEW extends BaseMsg {
  static readonly MSG = 41004;
  detail = new MapCheckMsgVo();
}

/** The player's city has moved. */
export class M_MAP_POS_UPDATE extends BaseMsg {
  static readonly MSG = 41005;
  posX = new Int16();
  posY = new Int16();
}

export class M_UNLOCK_AREA extends BaseMsg {
  static readonly MSG = 41006;
  areaIds = [new Int16()];
  /** The ids of the areas into which the player's city may move. */
  moveAreaIds = [new Int16()];
}

export class C_MAP_RADAR extends SteadyCmd {
  static readonly CMD = 41007;
  areaId = new Int16();
}

export class M_MAP_RADAR extends BaseMsg {
  static readonly MSG = 41007;
  list = [new MapRadarVo()];
}

/** Ends the player's truce. */
export class C_CANCEL_PROTECT_TIME extends SteadyCmd {
  static readonly CMD = 41008;
}

export class C_CITY_WALL_AUTO_SUP extends SteadyCmd {
  static readonly CMD = 41009;
  isOff = new Int8();
}

export class C_MOVE_CITY extends SteadyCmd {
  static readonly CMD = 27027;
  /** The item that pays for the move; 2: by an officer's call, 3: into an area that a world goal has opened. */
  propTid = 0;
  posX = new Int16();
  posY = new Int16();
  areaId = new Int16();
  /** The call's id; else 0. */
  otherArg = new Int64();
}

/** The strongest monster that the player has beaten. */
export class M_MONSTER_MAX_LV extends BaseMsg {
  static readonly MSG = 41400;
  level = new Int16();
}

export class C_MAP_MONSTER_SWEEP extends BaseCmd {
  static readonly CMD = 41401;
  lvl = new Int16();
  count = new Int16();
}

export class M_MAP_MONSTER_SWEEP extends BaseMsg {
  static readonly MSG = 41401;
  lvl = new Int16();
  count = new Int16();
  itemList = [new MapSweepMsgVo()];
}

/** The content of a treasure box. */
export class M_MANOR_BOX_AWARD extends BaseMsg {
  static readonly MSG = 41402;
  level = new Int16();
  awardList = [new MapAwardBaseMsgVo()];
}

export class C_TREASUREBOX_SHARE extends SteadyCmd {
  static readonly CMD = 41403;
  posX = new Int16();
  posY = new Int16();
}

export class M_SPECIAL_RESOURCE_LIST extends BaseMsg {
  static readonly MSG = 41410;
  list = [new SpecialResourceMsgVo()];
}

export class M_ADD_SPECIAL_RESOURCE extends BaseMsg {
  static readonly MSG = 41411;
  resource = new SpecialResourceMsgVo();
}

export class C_COLLECT_SPECIAL_RESOURCE extends SteadyCmd {
  static readonly CMD = 41412;
  resourceId = 0;
}

export class M_UPDATE_SPECIAL_RESOURCE extends BaseMsg {
  static readonly MSG = 41412;
  resource = new SpecialResourceMsgVo();
}

export class M_REMOVE_SPECIAL_RESOURCE extends BaseMsg {
  static readonly MSG = 41413;
  resourceId = 0;
}

export class C_RECEIVE_SPECIAL_RESOURCE extends SteadyCmd {
  static readonly CMD = 41414;
  resourceId = 0;
}

export class M_RECEIVE_SPECIAL_RESOURCE extends BaseMsg {
  static readonly MSG = 41414;
  /** 1: quicker building, 2: quicker recruiting, 3: copper, 4: an item, 5: a currency. */
  gainType = new Int8();
  /** The id of the item or the currency. */
  gainId = 0;
  gainCount = 0;
}

export class C_MAP_SEARCH extends SteadyCmd {
  static readonly CMD = 41500;
  /** One of `MapType`. */
  searchType = new Int8();
  levelList: number[] = [];
}

export class M_MAP_SEARCH extends BaseMsg {
  static readonly MSG = 41500;
  /** One of `MapType`. */
  searchType = new Int8();
  levelList = [0];
  posList = [new MapPosMsgVo()];
}

export class C_BOOKMARK_LIST extends SteadyCmd {
  static readonly CMD = 41501;
}

export class M_BOOKMARK_LIST extends BaseMsg {
  static readonly MSG = 41501;
  list = [new MapCollectMsgVo()];
}

export class C_BOOKMARK_CHANGE extends SteadyCmd {
  static readonly CMD = 41502;
  /** 1 adds the bookmark, 2 removes it. */
  type = new Int8();
  targetX = new Int16();
  targetY = new Int16();
}
