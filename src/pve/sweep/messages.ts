import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { ComPropNumMsgVo } from '#items/prop/messages';

export class C_CITY_SWEEP extends BaseCmd {
  static readonly CMD = 38601;
  id = new Int16();
  count = new Int8();
}

class CitySweepMsgVo extends BaseMsg {
  awardList = [new ComPropNumMsgVo()];
}

/**
 * The awards, with one entry for each sweep. The messages with the city's counters and the power come before this one.
 */
export class M_CITY_SWEEP extends BaseMsg {
  static readonly MSG = 38601;
  id = new Int16();
  list = [new CitySweepMsgVo()];
}

/** Buys more sweeps of a city. */
export class C_CITY_SWEEP_BUY extends BaseCmd {
  static readonly CMD = 38602;
  id = new Int16();
}

export class M_CITY_SWEEP_BUY extends BaseMsg {
  static readonly MSG = 38602;
  id = new Int16();
  added = 0;
}

export class C_CITY_BUY_SWEEP_POWER extends BaseCmd {
  static readonly CMD = 38603;
}

export class M_CITY_BUY_SWEEP_POWER extends BaseMsg {
  static readonly MSG = 38603;
  added = 0;
}

/** How often the player has bought power today. The server sends this at each login, and when it changes. */
export class M_CITY_SWEEP_POWER_BUY_COUNT extends BaseMsg {
  static readonly MSG = 38604;
  count = 0;
}
