import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class RechargeInfoMsgVo extends BaseMsg {
  tag = '';
  itemTag = '';
  itemType = '';
  id = '';
  innerId = '';
  name = '';
  iconId = '';
  goldCount = 0;
  firstGive = 0;
  everyGive = 0;
  price = 0;
  isFirstRecharge = new Int8();
  otherPrice = '';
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
