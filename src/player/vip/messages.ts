import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { WireRecord } from '#core/wire/WireRecord';

export const VipGiftState = { ABLE: 1, UNABLE: 2, GETTED: 3 } as const;

/** The kinds of gains that `M_GAIN_RES` reports. */
export const GainKind = { VIP_GIFT: 205 } as const;

export const ContactType = { TEXT: 1, PICTURE: 2 } as const;

export class VipDataMsgVo extends WireRecord {
  lvl = new Int8();
  /** One of `VipGiftState`. */
  state = new Int8();
}

export class M_VIP_DATA extends BaseMsg {
  static readonly MSG = 12025;
  exp = 0;
  lvl = new Int16();
  list = [new VipDataMsgVo()];
  equipBagMaxCount = new Int16();
  /** 1 hides the level from other players, despite the field's name. */
  isShow = new Int8();
}

export class C_SET_VIP_SHOW extends SteadyCmd {
  static readonly CMD = 43700;
  isShow = new Int8();
}

/** Buys the gift of a VIP level. */
export class C_GAIN_AWARD extends SteadyCmd {
  static readonly CMD = 43701;
  id = new Int8();
}

export class M_GAIN_RES extends BaseMsg {
  static readonly MSG = 43702;
  /** One of `GainKind`. */
  RES = new Int16();
  id = new Int8();
}

export class M_SUPER_VIP_CFG extends BaseMsg {
  static readonly MSG = 23190;
  /** 0 if the player may not see the contact. */
  status = new Int8();
  /** One of `ContactType`. */
  type = new Int8();
  /** The contact, or the name of its picture. */
  value = '';
  lvl = 0;
  /** The payments, in gold, from which the player sees the contact. */
  payGold = 0;
  isOpen = new Int8();
  /** The payments, in gold, from which the HUD shows the button. */
  showIconGold = 0;
}
