import { BaseMsg } from '#core/wire/BaseMsg';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';

/** The income so far. The server sends this at each login, and every few seconds while it grows. */
export class M_CITY_LOOP_AWARD_INFO extends BaseMsg {
  static readonly MSG = 38620;
  /** How many seconds of income have gathered. */
  accTime = 0;
  /** When the income reaches its limit. */
  endTime = 0;
  awardlist = [new ComPropNumMsgVo()];
}

export class C_CITY_LOOP_AWARD_GET extends SteadyCmd {
  static readonly CMD = 38621;
}

/** The income that the player has got. Expedition tokens above his limit are left out. */
export class M_CITY_LOOP_AWARD_GET extends BaseMsg {
  static readonly MSG = 38621;
  awardlist = [new ComPropNumMsgVo()];
}
