import { MoneyType } from '#core/money/MoneyType';
import type { CostRow } from '#core/money/MoneyTypeVo';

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

  setConfigData({ type, val }: CostRow): this {
    this.type = type;
    this.val = val;
    return this;
  }
}
