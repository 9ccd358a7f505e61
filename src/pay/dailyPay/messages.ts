import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** The ids of the tiers that are offered. */
export class M_AA_DAILY_PAY_CFG extends BaseMsg {
  static readonly MSG = 54650;
  cfgList = [new Int16()];
}

/** The ids of the tiers that have been claimed today. */
export class M_ACT_DAILY_PAY_INFO extends BaseMsg {
  static readonly MSG = 54651;
  drawList = [new Int16()];
}

export class C_ACT_DAILY_PAY_GET extends SteadyCmd {
  static readonly CMD = 54652;
  id = new Int16();
}

export class M_ACT_DAILY_PAY_GET extends BaseMsg {
  static readonly MSG = 54652;
  /** 0 for success, else the id of the text that says why not. */
  succ = 0;
  id = new Int16();
}
