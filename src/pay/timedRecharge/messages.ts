/*
 * Describes the wire messages of the recharge rewards: the list of tiers with the total paid, the
 * request to claim one tier, and the answer to it.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const LIMITED_ACC_STATE = { NOT: 1, CANGET: 2, GOT: 3 } as const;

export class LimitedAccMsgVo extends BaseMsg {
  index = new Int8();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
  /** In gold. */
  needPay = 0;
  rewardList = [new PropBaseMsgVo()];
}

export class M_LIMITED_ACC_INFO extends BaseMsg {
  static readonly MSG = 55300;
  payTotal = 0;
  itemList = [new LimitedAccMsgVo()];
}

export class C_LIMITED_ACC_TAKE_REWARD extends SteadyCmd {
  static readonly CMD = 55301;
  index = new Int8();
}

export class M_LIMITED_ACC_TAKE_REWARD_RETURN extends BaseMsg {
  /**
   * The same number as the request's `CMD`. One marks what is sent, the other what is received.
   */
  static readonly MSG = 55301;
  index = new Int8();
  /** The tier's new state, 3 for success. */
  state = new Int8();
  rewardList = [new PropBaseMsgVo()];
}
