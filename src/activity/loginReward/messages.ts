/*
 * Defines the login rewards' messages: the awards of each day, the state of each day with the
 * login count, and the claim of one day. The controller repeats a claim's purpose nowhere else: it
 * treats M_ACTIVITY_DAY_LOGIN_INFO as the answer.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class LoginRewardMsgVo extends BaseMsg {
  dayId = new Int16();
  rewardArr = [new PropBaseMsgVo()];
}

export class M_ACTIVITY_DAY_LOGIN_CFG extends BaseMsg {
  static readonly MSG = 44470;
  loginRewardInfoArr = [new LoginRewardMsgVo()];
}

export class LoginRewardStateMsgVo extends BaseMsg {
  dayId = new Int16();
  /** A `ClaimState`. */
  receiveState = new Int8();
}

export class M_ACTIVITY_DAY_LOGIN_INFO extends BaseMsg {
  static readonly MSG = 44471;
  /**
   * May exceed the number of states; the manager caps it.
   */
  loginDays = new Int16();
  loginRewardStateArr = [new LoginRewardStateMsgVo()];
}

export class C_ACTIVITY_DAY_LOGIN_GET extends SteadyCmd {
  static readonly CMD = 44472;
  dayId = new Int16();
}
