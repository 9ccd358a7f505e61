/*
 * Declares the mall's messages: one brings all packs, the other only the new purchase count of a
 * single pack.
 */
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { PropBaseMsgVo } from '#items/prop/messages';

class GodWeaponMallGoodMsgVo extends BaseMsg {
  index = new Int16();
  /** The `innerId` of the good that buys the pack. */
  itemId = '';
  price = new Int16();
  buyLimit = new Int16();
  buyTimes = new Int16();
  rewardList = [new PropBaseMsgVo()];
}

export class M_GOD_WEAPON_MALL_INFO extends BaseMsg {
  static readonly MSG = 44251;
  goodsInfoList = [new GodWeaponMallGoodMsgVo()];
}

/**
 * `index` names the pack, and `buyTimes` is the new total that replaces the old one.
 */
export class M_GOD_WEAPON_MALL_BUY extends BaseMsg {
  static readonly MSG = 44252;
  index = new Int16();
  buyTimes = new Int16();
}
