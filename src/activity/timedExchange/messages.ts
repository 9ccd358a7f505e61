import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';

export class LimitedTimeExchangeSocketVo extends BaseMsg {
  index = new Int16();
  tid = 0;
  count = 0;
  /** The server's spelling of "price". */
  pirce = 0;
  buyLimit = new Int16();
  isRecommand = new Int8();
  buyTimes = new Int16();
}

export class M_LIMITED_TIME_EXCHANGE extends BaseMsg {
  static readonly MSG = 24162;
  dropEndTime = 0;
  /** The `MoneyType` with which the goods are paid. */
  assetsType = new Int16();
  LimitedTimeExchangeList = [new LimitedTimeExchangeSocketVo()];
}

export class C_LIMITED_TIME_EXCHANGE_BUY extends BaseCmd {
  static readonly CMD = 54810;
  index = new Int16();
  times = new Int16();
}

export class M_LIMITED_TIME_EXCHANGE_BUY_RUTERN extends BaseMsg {
  static readonly MSG = 54810;
  index = new Int16();
  /** How often the good has been bought so far. */
  times = new Int16();
}
