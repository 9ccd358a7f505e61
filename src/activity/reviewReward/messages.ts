import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** Whether the offer has begun, and whether its reward has been claimed. */
export class M_DISCUSS_AWARD_INFO extends BaseMsg {
  static readonly MSG = 58240;
  /** When the offer began, in the server's seconds; 0 before that. */
  startTime = 0;
  /** 1 once the reward has been claimed. */
  isDraw = new Int8();
}

export class DiscussAwardUrlMsgVo extends BaseMsg {
  /** One of `platform_Id`, or another number. */
  pfId = 0;
  url = '';
}

/** The pages on which players review the game, by platform. */
export class M_DISCUSS_AWARD_CFG extends BaseMsg {
  static readonly MSG = 58241;
  urlList = [new DiscussAwardUrlMsgVo()];
}

export class C_DISCUSS_AWARD_TIME extends SteadyCmd {
  static readonly CMD = 58241;
}

export class C_DISCUSS_AWARD_DRAW extends SteadyCmd {
  static readonly CMD = 58242;
}

export class M_DISCUSS_AWARD_DRAW extends BaseMsg {
  static readonly MSG = 58242;
}
