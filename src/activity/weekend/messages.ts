import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** Ids of the parameters for the first and the last weekday of the event, from 1 for Monday. */
export const WeekendParam = { FIRST: 1317, LAST: 1318 } as const;

export class WeekendWelfareMsgVo extends BaseMsg {
  week = new Int8();
  awardList = [new PropBaseMsgVo()];
}

export class M_WEEKEND_WELFARE_CDG extends BaseMsg {
  static readonly MSG = 54100;
  cfgList = [new WeekendWelfareMsgVo()];
}

export class M_WEEKEND_WELFARE_INFO extends BaseMsg {
  static readonly MSG = 54101;
  drawList = [new Int8()];
}

export class C_WEEKEND_WELFARE_GET extends SteadyCmd {
  static readonly CMD = 54102;
}

export class M_WEEKEND_WELFARE_GET extends BaseMsg {
  static readonly MSG = 54102;
  awardList = [new PropBaseMsgVo()];
}
