import { BaseMsg } from '#core/wire/BaseMsg';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** The indexes of the claimed awards for passed cities. The server sends this at each login. */
export class M_DUP_STAGE_AWARD_LIST extends BaseMsg {
  static readonly MSG = 38610;
  list = [0];
}

export class C_DUP_STAGE_AWARD_DRAW extends SteadyCmd {
  static readonly CMD = 38611;
  id = 0;
}

export class M_DUP_STAGE_AWARD_DRAW extends BaseMsg {
  static readonly MSG = 38611;
  /** 0 is success. */
  succ = 0;
  id = 0;
}

class ChapterAwardMsgVo extends BaseMsg {
  id = 0;
  /** A `ChapterAwardState`. */
  state = 0;
}

/** All chapter awards. The server sends this at each login. */
export class M_CHAPTER_AWARD_INFO extends BaseMsg {
  static readonly MSG = 38612;
  list = [new ChapterAwardMsgVo()];
}

export class M_CHAPTER_AWARD_UPDATE extends BaseMsg {
  static readonly MSG = 38613;
  list = [new ChapterAwardMsgVo()];
}

export class C_CHAPTER_AWARD_GET extends SteadyCmd {
  static readonly CMD = 38614;
  id = 0;
}

export class M_CHAPTER_AWARD_GET extends BaseMsg {
  static readonly MSG = 38614;
  id = 0;
}
