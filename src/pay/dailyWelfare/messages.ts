/*
 * Defines what client and server exchange about the daily packs: the offers, the counts and two
 * requests. Messages and commands are numbered separately, so 55620 and 55621 each occur twice.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { RewardMsgVo } from '#items/prop/messages';

export class DailyWelfareCfgMsgVo extends BaseMsg {
  id = new Int16();
  /** 1 for money, else one of `MoneyType`. */
  priceType = new Int16();
  price = 0;
  limitBuyCount = new Int16();
  rewardArr = [new RewardMsgVo()];
}

class DailyWelfareInfoMsgVo extends BaseMsg {
  id = new Int16();
  /**
   * Rises with each purchase or claim; at `limitBuyCount` the pack is sold out.
   */
  hasBuyCount = new Int16();
}

export class M_DAILY_WELFAREPACK_CFG extends BaseMsg {
  static readonly MSG = 55620;
  /** The first pack is free, the others are sold. */
  dailyWelfareCfgArr = [new DailyWelfareCfgMsgVo()];
}

export class M_DAILY_WELFAREPACK_INFO extends BaseMsg {
  static readonly MSG = 55621;
  dailyWelfareInfoArr = [new DailyWelfareInfoMsgVo()];
}

/**
 * Success shows in the next `M_DAILY_WELFAREPACK_INFO` as a higher count.
 */
export class C_DAILY_WELFAREPACK_GET extends SteadyCmd {
  static readonly CMD = 55620;
  receiveId = new Int16();
}

export class C_DAILY_WELFAREPACK_BUY extends SteadyCmd {
  static readonly CMD = 55621;
  buyId = new Int16();
}
