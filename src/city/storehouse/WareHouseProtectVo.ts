import { MoneyType } from '#core/money/MoneyType';
import type { MoneyRow } from '#core/money/MoneyTypeVo';
import type { StoreHouseMsgVo } from './messages';

/** What a storehouse protects, by the numbers that the server has for these currencies. */
export const WareHouseResType = {
  WOOD: MoneyType.WOOD_CONFIG,
  FOOD: MoneyType.FOOD_CONFIG,
  STONE: MoneyType.STONES_CONFIG,
  COPPER: MoneyType.COPPER_COIN_CONFIG,
} as const;

/** So much of a resource is safe from plunder. */
export class WareHouseProtectVo {
  /** One of `WareHouseResType`. */
  type = 0;
  val = 0;
  /** The most that can be taken of it; only the server knows. */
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
