import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { Att64MsgVo } from '#hero/att/messages';

export class C_MAIN_CITY_HARVEST extends SteadyCmd {
  static readonly CMD = 22001;
}

/** Claims the awards of the city's new levels. */
export class C_MAIN_CITY_UPGRADE_AWARD extends SteadyCmd {
  static readonly CMD = 22003;
}

export class M_MAIN_CITY_PANEL extends BaseMsg {
  static readonly MSG = 22002;
  mainCityLevel = new Int16();
  currentExp = new Int64();
  totalExp = new Int64();
  mainCityRate = 0;
  mainCityOutput = 0;
  startTime = 0;
  heroTopLevel = new Int16();
  strengthTopLevel = new Int16();
}

export class M_MAIN_CITY_UPGRADE_REWARD extends BaseMsg {
  static readonly MSG = 22003;
}

export const Att64Type = { STORE_HERO_EXP: 1 } as const;

export class M_STORE_HERO_EXP_UPDATE extends BaseMsg {
  static readonly MSG = 22004;
  /** `type` 1 is the experience that the player can give to his heroes. Other types are ignored. */
  att64MsgVoArr = [new Att64MsgVo()];
}
