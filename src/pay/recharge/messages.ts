import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class RechargeInfoMsgVo extends BaseMsg {
  tag = '';
  itemTag = '';
  /** One of `rechargeType`, as a text. */
  itemType = '';
  /** Identifies the good for the order service and the platform. */
  id = '';
  /** Identifies the good for the feature that sells it. */
  innerId = '';
  name = '';
  iconId = '';
  goldCount = 0;
  /** The additional gold for the first purchase. */
  firstGive = 0;
  everyGive = 0;
  /** The price that is ordered and paid. */
  price = 0;
  /** 1 until the player has bought the good. */
  isFirstRecharge = new Int8();
  /** The price that is shown, in hundredths. */
  otherPrice = '';
  /** Only goods with the text `1` are offered. */
  isDisplay = '';
}

export class C_RECHARGE_LIST extends SteadyCmd {
  static readonly CMD = 44001;
}

export class M_RECHARGE_LIST extends BaseMsg {
  static readonly MSG = 44001;
  rechargeInfoMsgVo = [new RechargeInfoMsgVo()];
}

/** Sent after a payment, with the items that it has brought. */
export class M_PAY_SHOW extends BaseMsg {
  static readonly MSG = 44002;
  awardList = [new PropBaseMsgVo()];
}
