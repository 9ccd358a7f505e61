/*
 * Declares the messages with which the server lists the offers of each activity and confirms an
 * exchange, and the command that asks for one.
 */
import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';

export class HeroExchangeMsgVo extends BaseMsg {
  index = new Int16();
  exchangeTimes = new Int16();
  maxChangeTimes = new Int16();
  exchangeTId = 0;
  exchangeItemCount = new Int16();
  needItemTid = 0;
  needItemCount = new Int16();
}

class HeroExchangeActivityMsgVo extends BaseMsg {
  activityId = new Int16();
  exchangeInfo = [new HeroExchangeMsgVo()];
}

export class M_HERO_EXCHANGE_PANEL extends BaseMsg {
  static readonly MSG = 48100;
  list = [new HeroExchangeActivityMsgVo()];
}

export class C_HERO_EXCHANGE extends BaseCmd {
  static readonly CMD = 48101;
  activityId = new Int16();
  /**
   * Offers are looked up within their activity, so the command needs both numbers.
   */
  index = new Int16();
}

export class M_HERO_EXCHANGE extends BaseMsg {
  static readonly MSG = 48102;
  activityId = new Int16();
  index = new Int16();
  /**
   * The total so far, not an increase: the manager overwrites the offer's count with it.
   */
  exchangeTimes = new Int16();
}
