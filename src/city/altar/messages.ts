import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class C_ALTAR_INFO extends SteadyCmd {
  static readonly CMD = 39300;
}

/** Buys the resource that has this item id. */
export class C_ALTAR extends BaseCmd {
  static readonly CMD = 39301;
  id = 0;
}

export class AltarAwardMsgVo extends BaseMsg {
  propId = 0;
  /** How much one purchase gives. */
  baseNum = 0;
  buyTimes = new Int16();
}

export class M_ALTAR_INFO extends BaseMsg {
  static readonly MSG = 22041;
  totalNum = new Int16();
  freeNum = new Int16();
  awardVoArr = [new AltarAwardMsgVo()];
  refreshTime = 0;
}

/** The result of a purchase. */
export class M_ALTAR extends BaseMsg {
  static readonly MSG = 39302;
  propId = 0;
  count = 0;
}
