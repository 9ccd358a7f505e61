import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** The states of days and boxes. */
export const SevenAddpayBtnState = { UNABLE: 1, ABLE: 2, GETTED: 3 } as const;

/** The state in a successful answer to a claim. */
export const CLAIMED = 2;

export class ExtraAwardMsgVo extends BaseMsg {
  /** On how many days the player has to pay. */
  days = new Int8();
  id = new Int16();
  award = [new PropBaseMsgVo()];
}

export class DailyAwardMsgVo extends BaseMsg {
  days = new Int8();
  id = new Int16();
  /** The payment that the day asks for, in gold. */
  num = new Int16();
  award = [new PropBaseMsgVo()];
}

export class SevenAddpayStateMsgVo extends BaseMsg {
  id = new Int16();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
}

export class M_CNT_PAY_AWARD_CFG extends BaseMsg {
  static readonly MSG = 54610;
  dailyAward = [new DailyAwardMsgVo()];
  extraAward = [new ExtraAwardMsgVo()];
}

export class M_CNT_PAY_AWARD_INFO extends BaseMsg {
  static readonly MSG = 54611;
  dailyState = [new SevenAddpayStateMsgVo()];
  addState = [new SevenAddpayStateMsgVo()];
}

export class C_CNT_PAY_AWARD_GET extends SteadyCmd {
  static readonly CMD = 54612;
  id = new Int16();
}

/** Here `state` has codes of its own: 2 for success. */
export class M_CNT_PAY_AWARD_GET extends SevenAddpayStateMsgVo {
  static readonly MSG = 54612;
}

export class C_CNT_PAY_EXTRA_AWARD_GET extends SteadyCmd {
  static readonly CMD = 54613;
  id = new Int16();
}

/** `id` is the place of the box, from 1. Here `state` has codes of its own: 2 for success. */
export class M_CNT_PAY_EXTRA_AWARD_GET extends SevenAddpayStateMsgVo {
  static readonly MSG = 54613;
}
