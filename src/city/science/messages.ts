import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Att64MsgVo, AttMsgVo } from '#hero/att/messages';

/** The two ways to raise a science's level. */
export const ResearchType = { IN_QUEUE: 0, AT_ONCE: 1 } as const;

export class ScienceInfoMsgVo extends BaseMsg {
  /** The queue of the research; 0 if none is running. */
  queueID = 0;
  id = new Int16();
  level = new Int16();
  costArr = [new Att64MsgVo()];
  needMainCityLevel = new Int16();
  /** How many seconds the next level takes. */
  needCostTime = 0;
  /** 0: locked, 1: unlocked. */
  status = new Int16();
  curArr = [new AttMsgVo()];
  nextArr = [new AttMsgVo()];
  /** The science's bonus, if it doesn't raise attributes of the heroes. */
  curAddAttr = 0;
  nextAddAttr = 0;
}

export class C_SCIENCE_DATA extends SteadyCmd {
  static readonly CMD = 39101;
}

export class C_SCIENCE_UPGRADE extends BaseCmd {
  static readonly CMD = 39102;
  scienceID = new Int16();
  /** One of `ResearchType`. */
  type = new Int8();
}

export class M_SCIENCE_DATA extends BaseMsg {
  static readonly MSG = 39101;
  list = [new ScienceInfoMsgVo()];
}

/** The server sends this after the message about the science's queue. */
export class M_SCIENCE_UPDATE extends BaseMsg {
  static readonly MSG = 39102;
  science = new ScienceInfoMsgVo();
}

export class M_SCIENCE_QUEUE_COUNT extends BaseMsg {
  static readonly MSG = 39103;
  count = new Int8();
}
