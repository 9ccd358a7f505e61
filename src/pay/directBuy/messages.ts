/*
 * Declares the messages of direct purchase. The packs' terms and their remaining counts arrive as
 * two separate lists, and `index` in both records ties a count to its pack. A purchase sends
 * nothing but that index.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class DirectBuyCfgMsgVo extends BaseMsg {
  index = new Int16();
  /** The `MoneyType` of both prices. */
  payType = new Int16();
  lastPrice = 0;
  nowPrice = 0;
  /** In thousandths of `lastPrice`. */
  discount = new Int16();
  limitBuyCount = new Int16();
  propList = [new PropBaseMsgVo()];
}

class DirectBuyInfoMsgVo extends BaseMsg {
  index = new Int16();
  remainBuyCount = new Int16();
}

export class M_ACTIVITY_DIRECT_BUY_CFG extends BaseMsg {
  static readonly MSG = 55600;
  directBuyCfgArr = [new DirectBuyCfgMsgVo()];
}

export class M_ACTIVITY_DIRECT_BUY_INFO extends BaseMsg {
  static readonly MSG = 55601;
  directBuyInfoArr = [new DirectBuyInfoMsgVo()];
}

export class C_ACTIVITY_DIRECT_BUY extends SteadyCmd {
  /**
   * Equal to the `MSG` of the configuration list, so the number alone doesn't tell a request from
   * that message.
   */
  static readonly CMD = 55600;
  index = new Int16();
}
