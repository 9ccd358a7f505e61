import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const SignInState = { UNABLEGET: 1, ABLEGET: 2, HAVEGET: 3 } as const;

export class MonthSignCfgMsgVo extends BaseMsg {
  actDays = new Int16();
  /** The VIP level that doubles the award; 0 if none does. */
  vip = new Int8();
  awardItem = [new PropBaseMsgVo()];
}

export class M_MONTH_SIGN_CFG extends BaseMsg {
  static readonly MSG = 44460;
  dailyList = [new MonthSignCfgMsgVo()];
  /** The boxes for a number of signed days. */
  addList = [new MonthSignCfgMsgVo()];
}

export class MonthSignInfoListMsgVo extends BaseMsg {
  actDays = new Int16();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
}

export class M_MONTH_SIGN_INFO extends BaseMsg {
  static readonly MSG = 23004;
  /** 1 if the player has signed in today. */
  sign = new Int16();
  /** How many days of this month are signed. */
  time = new Int16();
  timestamp = 0;
  dailyList = [new MonthSignInfoListMsgVo()];
  addList = [new MonthSignInfoListMsgVo()];
}

export class C_DAY_SIGN_GET extends SteadyCmd {
  static readonly CMD = 44461;
  actDays = new Int16();
}

export class C_MONTH_SIGN_GET extends SteadyCmd {
  static readonly CMD = 44462;
  actDays = new Int16();
}
