import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** A chapter and its state, which has the numbers of `ClaimState`. */
export class KingManualMsgVo extends BaseMsg {
  key = 0;
  value = new Int8();
}

export class M_KING_MANUAL_INFO extends BaseMsg {
  static readonly MSG = 57320;
  list = [new KingManualMsgVo()];
}

export class M_KING_MANUAL_UPDATE extends BaseMsg {
  static readonly MSG = 57321;
  list = [new KingManualMsgVo()];
}

export class C_KING_MANUAL_DRAW extends SteadyCmd {
  static readonly CMD = 57322;
  id = 0;
}

export class M_KING_MANUAL_DRAW extends BaseMsg {
  static readonly MSG = 57322;
  /** 0 if the award has been claimed. */
  succ = 0;
  id = 0;
}
