import { BaseMsg } from '#core/wire/BaseMsg';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export const GiftCodeError = { UNKNOWN: 101, USED: 102, EXPIRED: 103, HAD_ITS_KIND: 104, NOT_HERE: 105 } as const;

export class C_ACTIVITY_GIFT extends SteadyCmd {
  static readonly CMD = 44320;
  code = '';
}

export class M_ACTIVITY_GIFT extends BaseMsg {
  static readonly MSG = 44320;
  /** If `giftlist` is empty. 101: unknown, 102: used, 103: expired, 104: had a similar one, 105: for other servers. */
  errcode = 0;
  giftlist = [new PropBaseMsgVo()];
}
