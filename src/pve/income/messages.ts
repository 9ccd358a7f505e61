import { BaseMsg } from '#core/wire/BaseMsg';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';

/** The income so far; comes at each entry, and every few seconds while it grows. */
export class M_CITY_LOOP_AWARD_INFO extends BaseMsg {
  static readonly MSG = 38620;
  accTime = 0;
  /** When it is full. */
  endTime = 0;
  awardlist = [new ComPropNumMsgVo()];
}

export class C_CITY_LOOP_AWARD_GET extends SteadyCmd {
  static readonly CMD = 38621;
}

/** What has been paid: without the expedition tokens for which there was no room. */
export class M_CITY_LOOP_AWARD_GET extends BaseMsg {
  static readonly MSG = 38621;
  awardlist = [new ComPropNumMsgVo()];
}
