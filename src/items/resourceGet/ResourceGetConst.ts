import { MoneyType } from '#core/money/MoneyType';

const MONEY_TYPES: readonly number[] = [
  MoneyType.STONES_CONFIG,
  MoneyType.FOOD_CONFIG,
  MoneyType.WOOD_CONFIG,
  MoneyType.COPPER_COIN_CONFIG,
];

/** The four resources of the city, and the kinds of ways to get them. */
export class ResourceGetConst {
  static readonly TYPE_STONE = 1;
  static readonly TYPE_FOOD = 2;
  static readonly TYPE_WOOD = 3;
  static readonly TYPE_COPPER = 4;

  static readonly GET_TYPE_BAG_USE = 1;
  static readonly GET_TYPE_SHOP_BUY = 2;
  static readonly GET_TYPE_ALTAR = 3;
  static readonly GET_TYPE_WAR_MAP = 4;

  /** The text ids of the resources' names. */
  static readonly RESOURCE_NAME_LANGUAGE_ID: Readonly<Record<number, number>> = { 1: 2010, 2: 2008, 3: 2009, 4: 2005 };

  /** Null if the currency isn't one of the four resources. */
  static getTypeByMoneyType(moneyType: number): number | null {
    return MONEY_TYPES.indexOf(moneyType) + 1 || null;
  }

  static getMoneyTypeByType(type: number): number | null {
    return MONEY_TYPES[type - 1] ?? null;
  }
}
