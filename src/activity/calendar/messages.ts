import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const CalendarState = { WAITING: 0, TAKEN: 1 } as const;

export class M_CALENDAR_INFO extends BaseMsg {
  static readonly MSG = 44440;
  /** 0: today's gift is waiting, 1: it has been taken. */
  state = new Int8();
}

export class C_CALENDAR_GET_AWARD extends SteadyCmd {
  static readonly CMD = 44441;
}

export class M_CALENDAR_GET_AWARD extends BaseMsg {
  static readonly MSG = 44441;
  /** 0 for success, else the id of the text that says why not. */
  result = 0;
  list = [new PropBaseMsgVo()];
}
