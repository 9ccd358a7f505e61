import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class DailyBuyMsgVo extends BaseMsg {
  goodIndex = new Int16();
  goodId = 0;
  goodNum = new Int16();
  /** Ignored by the client: both prices are in gold. */
  payType = new Int16();
  /** The server's spelling of "original". */
  orignPrice = 0;
  discountPrice = 0;
  /** In thousandths of the full price. */
  discount = new Int16();
  vipLevel = new Int16();
  /** How often the good can still be bought. */
  buytimes = new Int16();
}

/** Sent at the start, and as the answer to a purchase. */
export class M_ACTIVITY_DAILY_BUY extends BaseMsg {
  static readonly MSG = 55630;
  cfg = [new DailyBuyMsgVo()];
}

export class C_ACTIVITY_DAILY_BUY extends SteadyCmd {
  static readonly CMD = 55630;
  goodIndex = new Int16();
}
