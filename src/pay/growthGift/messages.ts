import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { PropBaseMsgVo } from '#items/prop/messages';

export class GrowSelectMsgVo extends BaseMsg {
  index = 0;
  /** The `innerId` of the good that buys the pack. */
  itemId = '';
  buyLimit = new Int8();
  maxCount = 0;
  count = 0;
  /** The server's spelling of "effective". */
  effecttiveTime = 0;
  resetTime = 0;
  awardList = [new PropBaseMsgVo()];
  /** The series of the pack. The client lists every pack with `isShow`, so only one of a series should have it. */
  type = new Int16();
  isShow = new Int8();
}

export class M_ACT_GROWUP_GIFT_LIST extends BaseMsg {
  static readonly MSG = 55610;
  growSelectList = [new GrowSelectMsgVo()];
}

export class M_ACT_GROWUP_GIFT_UPDATE extends BaseMsg {
  static readonly MSG = 55611;
  growSelectUpdate = [new GrowSelectMsgVo()];
}

export class M_ACT_GROWUP_GIFT_ADD extends BaseMsg {
  static readonly MSG = 55612;
  growSelectAdd = [new GrowSelectMsgVo()];
}

export class M_ACT_GROW_GIFT_DELETE extends BaseMsg {
  static readonly MSG = 55613;
  /** The indexes of the packs that are no longer offered. */
  growSelectDel = [0];
}
