import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** The gifts for any payment, and those for a certain sum of payments. */
export const AwardType = { FIRSTPAY: 1, TOTALPAY: 2 } as const;

export const PayState = { activity_process: 1, activity_success: 2, activity_getted: 3 } as const;

class PayDayMsgVo extends BaseMsg {
  cusDay = new Int8();
  propList = [new PropBaseMsgVo()];
}

export class PayAwardMsgVo extends BaseMsg {
  /** 1: gifts for any payment, 2: gifts for a certain sum of payments. */
  type = new Int8();
  needMoney = 0;
  daylist = [new PayDayMsgVo()];
}

export class M_FIRST_PAY_AWARDS extends BaseMsg {
  static readonly MSG = 44501;
  list = [new PayAwardMsgVo()];
}

class PayDayStateMsgVo extends BaseMsg {
  cusDay = new Int8();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
}

export class PayStateMsgVo extends BaseMsg {
  /** 1: gifts for any payment, 2: gifts for a certain sum of payments. */
  type = new Int8();
  stateList = [new PayDayStateMsgVo()];
}

export class M_FIRST_PAY_STATES extends BaseMsg {
  static readonly MSG = 44502;
  list = [new PayStateMsgVo()];
}

export class C_FIRST_PAY_GET extends SteadyCmd {
  static readonly CMD = 44503;
  /** 1: a gift for any payment, 2: a gift for a certain sum of payments. */
  type = new Int8();
  cusDay = new Int8();
}

export class M_FIRST_PAY_GET extends BaseMsg {
  static readonly MSG = 44503;
  /** The same as in the command. */
  type = new Int8();
  cusDay = new Int8();
  /** The gift's new state, 3 for success. */
  state = new Int8();
}
