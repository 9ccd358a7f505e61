import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Att64MsgVo, AttMsgVo } from '#hero/att/messages';
import { PropBaseMsgVo } from '#items/prop/messages';

export class MainCityBuildLvMsgVo extends BaseMsg {
  /** The queue of the building's upgrade; 0 if none is running. */
  queueId = 0;
  buildId = new Int16();
  level = new Int16();
  maxLevel = new Int16();
  /** The cost of the next level. */
  constArr = [new Att64MsgVo()];
  needMainCityLv = new Int16();
  /** How many seconds the next level takes. */
  needCostTime = 0;
  /** 1 if the building is finished and working. */
  status = new Int16();
  curArr = [new AttMsgVo()];
  nextArr = [new AttMsgVo()];
  freeAddSpeedTime = 0;
  isCanUpLv = new Int16();
  /** The plot on which the building stands; 0 if it has a place of its own. */
  posId = new Int16();
  specialResSpeedUpEndTime = 0;
}

export class C_BUILDING_DATA extends SteadyCmd {
  static readonly CMD = 23001;
}

/** The `type` of an upgrade. */
export const UpgradeType = { IN_QUEUE: 0, AT_ONCE: 1 } as const;

export class C_BUILDING_UPGRADE extends BaseCmd {
  static readonly CMD = 23002;
  buildId = new Int16();
  /** One of `UpgradeType`. */
  type = new Int8();
}

/** Puts a building of a kind on an empty plot. */
export class C_BUILDING_ADD extends BaseCmd {
  static readonly CMD = 23013;
  /** `PRODUCE_FOOD`, `PRODUCE_WOOD`, `PRODUCE_STONE` or `PRODUCE_COPPER` of `MainCityMapId`. */
  kind = new Int16();
  posId = new Int16();
}

export class C_BUILD_QUEUE_DATA extends SteadyCmd {
  static readonly CMD = 23007;
}

export class C_BUILD_QUEUE_BUY extends BaseCmd {
  static readonly CMD = 23008;
  /** The row of the table `buildQueue`. */
  type = new Int8();
}

export class C_BUILDING_WHARF_AWARD_GET extends SteadyCmd {
  static readonly CMD = 23012;
}

export class M_BUILDING_DATA extends BaseMsg {
  static readonly MSG = 23001;
  buildList = [new MainCityBuildLvMsgVo()];
}

export class M_BUILDING_UPGRADE_FINISH extends BaseMsg {
  static readonly MSG = 23002;
  buildInfoVo = new MainCityBuildLvMsgVo();
}

export class M_BUILDING_UPDATE extends BaseMsg {
  static readonly MSG = 23003;
  buildInfoVo = new MainCityBuildLvMsgVo();
}

export class M_BUILDING_ADD extends BaseMsg {
  static readonly MSG = 23013;
  buildInfoVo = new MainCityBuildLvMsgVo();
}

export class M_BUILDING_DEL extends BaseMsg {
  static readonly MSG = 23005;
  buildId = new Int16();
  posId = new Int16();
}

export class M_MAX_TOWN_LV extends BaseMsg {
  static readonly MSG = 23006;
  level = new Int16();
}

export class M_BUILD_QUEUE_DATA extends BaseMsg {
  static readonly MSG = 23007;
  /** How many buildings can be upgraded at the same time. */
  count = new Int8();
  /** When the bought queue ends; 0 for a player who never had one. */
  vipEndTime = 0;
}

export class MainCityBuffMsgVo extends BaseMsg {
  id = new Int16();
  endTime = 0;
}

export class M_MAIN_CITY_BUFF_LIST extends BaseMsg {
  static readonly MSG = 23009;
  buffList = [new MainCityBuffMsgVo()];
}

export class M_MAIN_CITY_BUFF_UPDATE extends BaseMsg {
  static readonly MSG = 23010;
  buff = new MainCityBuffMsgVo();
}

/** When the wharf's ship left, and when it comes back. 0 if none has left. */
export class M_BUILDING_WHARF_AWARD extends BaseMsg {
  static readonly MSG = 23011;
  startTime = 0;
  awardTime = 0;
}

export class M_BUILDING_WHARF_AWARD_GET extends BaseMsg {
  static readonly MSG = 23012;
  awardList = [new PropBaseMsgVo()];
}
