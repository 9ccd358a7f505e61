/*
 * Describes what goes over the wire for these gifts: the whole list, the claim of one day and its
 * answer.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/**
 * The server's own numbers. `AccumulateDaysGiftVo` translates them, so rows never compare with
 * them directly.
 */
export const ACCDAYSSTATE = { GOTO: 1, GET: 2, GOT: 3 } as const;

export class AccDayChargeMsgVo extends BaseMsg {
  /** On how many days the player has to pay. */
  day = new Int8();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
  awardList = [new PropBaseMsgVo()];
}

export class M_ACC_DAY_CHARGE_INFO extends BaseMsg {
  static readonly MSG = 54620;
  totalRechargeDay = new Int8();
  AccDayChargeList = [new AccDayChargeMsgVo()];
}

export class C_ACC_DAY_CHARGE_TAKE_AWARD extends SteadyCmd {
  static readonly CMD = 54621;
  day = new Int8();
}

/**
 * The answer is a full record of one gift, so it brings the new state along with the awards.
 */
export class M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN extends AccDayChargeMsgVo {
  static readonly MSG = 54621;
}
