import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** The places where a notice can be shown. */
export const SYSTEM_MSG_PLACE_TYPE = {
  BROADCAST_AND_SYSTEM: 1,
  CHAT_SYSTEM: 2,
  BROADCAST: 3,
  CHAT_WORLD: 4,
  CHAT_UNION: 5,
  CHAT_CAMP: 6,
  CHAT_CAMP_CREAT_UNION: 7,
  CHAT_CAMP_UNION_RECRUIT: 8,
  CHAT_CAMP_AND_UNION: 9,
  CHAT_AREA: 10,
} as const;

/** The kinds of parameters. Each comment lists the kind's fields. */
export const ParamType = {
  /** The text, as markup. */
  TEXT: 1,
  /** The item's id. */
  ITEM_LINK: 2,
  /** The kind of tile and its level. */
  SEARCH: 3,
  NOTHING: 4,
  /** The item's id, and the text in front of its name. */
  ITEM_NAME: 6,
  /** x and y. `HELP_DEFEND`, `NATION_WAR`, `JOIN_WAR`, `VIEW_PLACE` and `GO_PLACE` have the same fields. */
  PLACE: 7,
  HELP_DEFEND: 8,
  NATION_WAR: 10,
  JOIN_WAR: 11,
  VIEW_PLACE: 12,
  /** The fields in `ReportField`. */
  REPORT: 13,
  GO_PLACE: 14,
  /** The hero's id and quality. */
  HERO: 15,
} as const;

export const ReportField = {
  MAP_TYPE: 0,
  LEVEL: 1,
  ATTACKER_ID: 2,
  ATTACKER_NAME: 3,
  DEFENDER_ID: 5,
  TARGET_NAME: 6,
  KEY: 8,
  LOG_ID: 9,
  ATTACKING_CAMP: 10,
} as const;

/** Separates the fields of a parameter. */
export const FIELD_SEPARATOR = '#&';

export class SystemParamMsgVo extends BaseMsg {
  /** One of `ParamType`. */
  type = new Int8();
  /** The fields of this type, with `#&` between them. */
  param = '';
}

export class ChatItemMsgVo extends BaseMsg {
  /**
   * 1: the world, 2: notices of the server, 3: the nation, 5: the area, 6: the season contest. The same goes for `channel`
   * in all messages.
   */
  channel = new Int8();
  userId = new Int64();
  name = '';
  level = new Int16();
  vipLevel = new Int16();
  headPic = new Int16();
  headFrameId = new Int16();
  officeId = new Int16();
  /** The nation. 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  content = '';
  list = [new SystemParamMsgVo()];
  areaId = 0;
  /** 0 if the player has typed the content. Otherwise the server has written it, and it is markup. */
  shareType = new Int8();
  time = 0;
  talkFrameId = new Int16();
  titleId = 0;
}

export class SystemItemMsgVo extends BaseMsg {
  /** 0 if the notice is urgent. */
  priority = new Int8();
  /** One of `SYSTEM_MSG_PLACE_TYPE`. */
  showPlace = new Int8();
  content = '';
  list = [''];
  /** Unless it is urgent, the banner shows the notice to main cities from this level to `maxLv`; with 0 to none. */
  minLv = new Int16();
  maxLv = new Int16();
  unionId = new Int64();
  time = 0;
}

export class SystemItemMsgVoNew extends BaseMsg {
  /** 0 if the notice is urgent. */
  priority = new Int8();
  /** One of `SYSTEM_MSG_PLACE_TYPE`. */
  showPlace = new Int8();
  content = '';
  list = [new SystemParamMsgVo()];
  minLv = new Int16();
  maxLv = new Int16();
  unionId = new Int64();
  time = 0;
}

export class M_CHAT_HISTORY extends BaseMsg {
  static readonly MSG = 12142;
  channel = new Int8();
  chatList = [new ChatItemMsgVo()];
  systemList = [new SystemItemMsgVo()];
  systemListNew = [new SystemItemMsgVoNew()];
}

export class C_CHAT extends SteadyCmd {
  static readonly CMD = 46000;
  channel = new Int8();
  content = '';
}

export class M_CHAT extends BaseMsg {
  static readonly MSG = 46000;
  line = new ChatItemMsgVo();
}

export class M_SYSTEM_NOTICE extends BaseMsg {
  static readonly MSG = 46001;
  notice = new SystemItemMsgVo();
}

export class M_SYSTEM_NOTICE_NEW extends BaseMsg {
  static readonly MSG = 46002;
  notice = new SystemItemMsgVoNew();
}

export class C_SHARE_HERO extends BaseCmd {
  static readonly CMD = 46003;
  playerId = new Int64();
  heroId = 0;
  channel = new Int8();
}
