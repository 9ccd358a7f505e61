/*
 * Describes the event's messages: the tiers, the player's standing, and the request to claim a
 * tier. The initial values also give the fields their types, for a list by means of one sample
 * element.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

class AddPayAwardMsgVo extends BaseMsg {
  /** The item's id. */
  awardId = 0;
  awardNum = 0;
}

export class AddPayCfgMsgVo extends BaseMsg {
  id = new Int8();
  /** In gold. */
  needMoney = 0;
  awardList = [new AddPayAwardMsgVo()];
}

class AddPayStateMsgVo extends BaseMsg {
  id = new Int8();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  awardState = new Int8();
}

export class M_ADD_PAY_CFG extends BaseMsg {
  static readonly MSG = 54600;
  cfg = [new AddPayCfgMsgVo()];
}

export class M_ADD_PAY_INFO extends BaseMsg {
  static readonly MSG = 54601;
  /** In gold. */
  paidMoney = 0;
  /**
   * In seconds of the server's clock.
   */
  endTime = 0;
  awardState = [new AddPayStateMsgVo()];
}

export class C_ADD_PAY_GET_AWARD extends SteadyCmd {
  static readonly CMD = 54602;
  /**
   * The id of the tier to claim, as it came in `M_ADD_PAY_CFG`.
   */
  id = new Int8();
}
