import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** `CHARGE` means that the player has to pay first. */
export const DailyFirstPayViewTab = { CHARGE: 1, ABLE: 2, GETTED: 3 } as const;

/** The state in the answer to a claim. It isn't one of `DailyFirstPayViewTab`. */
export const FIRST_PAY_CLAIMED = 2;

class DailyFirstPayMsgVo extends BaseMsg {
  id = new Int16();
  /** The payments of the day that the gift takes, in gold. */
  num = new Int16();
  award = [new PropBaseMsgVo()];
}

export class M_ACTIVITY_DAILY_FIRST_PAY_CFG extends BaseMsg {
  static readonly MSG = 54660;
  dailyAward = [new DailyFirstPayMsgVo()];
}

class DailyFirstPayStateMsgVo extends BaseMsg {
  id = new Int16();
  /** 1: not reached, 2: can be claimed, 3: claimed. */
  state = new Int8();
}

export class M_ACTIVITY_DAILY_FIRST_PAY_INFO extends BaseMsg {
  static readonly MSG = 54661;
  dailyState = [new DailyFirstPayStateMsgVo()];
}

export class C_ACTIVITY_DAILY_FIRST_PAY_GET extends SteadyCmd {
  static readonly CMD = 54662;
  id = new Int16();
}

export class M_ACTIVITY_DAILY_FIRST_PAY_GET extends BaseMsg {
  static readonly MSG = 54662;
  id = new Int16();
  /** 2 for success. */
  state = new Int8();
}
