import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export const NoticeState = { AHEAD: 1, CLAIMABLE: 2, CLAIMED: 3 } as const;

/** What the player has to reach for a notice's reward. */
export const NoticeGoal = { CITY: 1, CITY_LEVEL: 2, MAIN_BUILDING: 3 } as const;

class FunctionNoticeMsgVo extends BaseMsg {
  /** The notice's id. */
  type = 0;
  /** The notice's state, a `NoticeState`. */
  value = new Int8();
}

export class M_FUNCTION_NOTICE_INFO extends BaseMsg {
  static readonly MSG = 43401;
  list = [new FunctionNoticeMsgVo()];
}

export class M_FUNCTION_NOTICE_UPDATE extends BaseMsg {
  static readonly MSG = 43402;
  list = [new FunctionNoticeMsgVo()];
}

export class C_FUNCTION_NOTICE_GET extends SteadyCmd {
  static readonly CMD = 43403;
  id = new Int16();
}

/** The server sends this after the notice's new state. */
export class M_FUNCTION_NOTICE_GET extends BaseMsg {
  static readonly MSG = 43403;
  id = new Int16();
}
