import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

class LimitedTimeTreasureCfgMsgVo extends BaseMsg {
  id = new Int16();
  itemList = [new PropBaseMsgVo()];
  /** In gold. */
  price = 0;
  /** The discount in Chinese notation: 8 means 80 % of the usual price, 10 means none. */
  rate = new Int16();
  buyLimit = new Int16();
  buyTimes = new Int16();
}

export class M_LIMITED_TIME_TREASURE_CFG extends BaseMsg {
  static readonly MSG = 54820;
  cfgList = [new LimitedTimeTreasureCfgMsgVo()];
}

export class C_LIMITED_TIME_TREASURE_BUY extends SteadyCmd {
  static readonly CMD = 54821;
  id = new Int16();
}

/** Sent when the pack has been bought. */
export class M_LIMITED_TIME_TREASURE_BUY extends BaseMsg {
  static readonly MSG = 54821;
  id = new Int16();
}
