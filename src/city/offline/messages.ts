import { BaseMsg } from '#core/wire/BaseMsg';
import { Int64 } from '#core/wire/Int64';

export class OutLineRewardMsgVo extends BaseMsg {
  /** One of `MoneyId`. */
  type = 0;
  count = 0;
}

/** The offline income. The player has received it already. */
export class M_PRODUCE_RES_OFFLINE extends BaseMsg {
  static readonly MSG = 22010;
  rewardList = [new OutLineRewardMsgVo()];
  /** How many seconds the player was away. */
  outLineTime = 0;
  outLineHeroExp = new Int64();
  outLineMainCityExp = new Int64();
}
