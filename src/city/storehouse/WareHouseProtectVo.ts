import { MoneyType } from '#core/money/MoneyType';
import type { MoneyRow } from '#core/money/MoneyTypeVo';
import type { StoreHouseMsgVo } from './messages';

/** The resources that a storehouse protects, as the server numbers them. */
export const WareHouseResType = {
  WOOD: MoneyType.WOOD_CONFIG,
  FOOD: MoneyType.FOOD_CONFIG,
  STONE: MoneyType.STONES_CONFIG,
  COPPER: MoneyType.COPPER_COIN_CONFIG,
} as const;

/** A resource, and how much of it is protected. */
export class WareHouseProtectVo {
  /** One of `WareHouseResType`. */
  type = 0;
  val = 0;
  /** The maximum that can be plundered. Only the server knows it. */
  maxPlunderNum = 0;

  setData({ type, val, maxPlunderNum }: StoreHouseMsgVo): this {
    this.maxPlunderNum = maxPlunderNum;
    return this.setConfigData({ type: type.value, val });
  }

  setConfigData({ type, val }: MoneyRow): this {
    this.type = type;
    this.val = val;
    return this;
  }
}
