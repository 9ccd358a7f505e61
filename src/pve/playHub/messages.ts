import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class C_ACTIVITY_NOTICE_INFO extends SteadyCmd {
  static readonly CMD = 44490;
}

export class GamePlayMsgVo extends BaseMsg {
  /** The `play_id` of the table `gamePlay`. */
  id = new Int16();
  /** The attempts that are left. */
  count = 0;
}

export class M_ACTIVITY_NOTICE_INFO extends BaseMsg {
  static readonly MSG = 44490;
  gamePlayArr = [new GamePlayMsgVo()];
}
