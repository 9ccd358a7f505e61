import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { ComPropNumMsgVo } from '#items/prop/messages';

/** The `type` of the pack that is the lifetime card. All other packs are goods of the type `SPECIAL_FIRST_PAY`. */
export const LIFETIME_CARD = 2;

export class SpecialFirstPayCfg extends BaseMsg {
  id = 0;
  /** The `innerId` of the good that buys the pack. */
  itemId = '';
  limitBuy = 0;
  /** 2 for the lifetime card, whose good has the `rechargeType` `PERSONAL_CARD`; 1 for all other packs. */
  type = new Int8();
  awardList = [new ComPropNumMsgVo()];
  awardListShow = [new ComPropNumMsgVo()];
  /** In hundredths. */
  oldPrice = 0;
}

export class M_SPECIAL_FIRST_PAY_CFG extends BaseMsg {
  static readonly MSG = 54670;
  itemList = [new SpecialFirstPayCfg()];
}

export class M_SPECIAL_FIRST_PAY_INFO extends BaseMsg {
  static readonly MSG = 54671;
  /** For each pack how often it has been bought. */
  buyList = [new Kv32_32MsgVo()];
}
