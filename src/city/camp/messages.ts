import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** The server sends seconds and price factors multiplied by this. */
export const MILLIONTHS = 1_000_000;

/** A hero has separate troops on the world map and on the contest's map. */
export const TroopsType = { WORLD: 1, CONTEST: 2 } as const;

/** Why a barracks has changed. */
export const CampChange = { OTHER: 0, RECRUITED: 1, TO_HEROES: 2 } as const;

export class CampQueueMsgVo extends BaseMsg {
  id = new Int16();
  /** One of `CampQueueStatus`. */
  status = new Int8();
  startTime = 0;
  endTime = 0;
  /** The size of the queue's order. */
  soilderCount = 0;
  /** When the order began to wait for another queue. */
  readyTime = 0;
}

export class CampInfoMsgVo extends BaseMsg {
  /** One of `MainCityMapId`. */
  buildId = new Int16();
  level = new Int16();
  /** How many soldiers the barracks can hold. */
  totalSoilder = 0;
  currentSoilder = 0;
  /** The maximum size of one order. */
  queueLimit = 0;
  soldierLv = new Int8();
  isSpecialResSpeedUp = new Int8();
  queueArr = [new CampQueueMsgVo()];
  /** How long it takes to recruit a soldier, in millionths of a second. */
  recruitTime = 0;
  /** The factor by which the price of soldiers is multiplied, in millionths. */
  recruitCost = 0;
}

export class M_RECRUIT_UPDATE extends CampInfoMsgVo {
  static readonly MSG = 22018;
  /** One of `CampChange`. */
  type = new Int8();
}

export class C_CAMP_LIST extends SteadyCmd {
  static readonly CMD = 39001;
}

export class M_CAMP_LIST extends BaseMsg {
  static readonly MSG = 39001;
  campList = [new CampInfoMsgVo()];
}

export class C_CAMP_RECRUIT extends BaseCmd {
  static readonly CMD = 39002;
  buildId = 0;
  queueId = 0;
  count = 0;
}

export class C_CAMP_UNLOCK extends BaseCmd {
  static readonly CMD = 39003;
  buildId = 0;
  queueId = 0;
}

/** Without an item, gold finishes the order. */
export class C_CAMP_SPEED extends BaseCmd {
  static readonly CMD = 39004;
  buildId = 0;
  queueId = 0;
  tid = 0;
  count = 0;
}

export class C_CAMP_CANCEL extends BaseCmd {
  static readonly CMD = 39005;
  buildId = 0;
  queueId = 0;
}

export class C_CAMP_FILL_HEROES extends SteadyCmd {
  static readonly CMD = 39006;
  /** One of `TroopsType`. */
  type = 0;
  heroList: number[] = [];
}

export class M_CAMP_FILL_HEROES extends BaseMsg {
  static readonly MSG = 39006;
  /** The same as in the command. */
  type = 0;
}

export class C_CAMP_BUY extends BaseCmd {
  static readonly CMD = 39007;
  buildId = 0;
  count = 0;
}

export class M_CAMP_BUY extends BaseMsg {
  static readonly MSG = 39007;
  count = 0;
}
