import { SystemItemType } from '#core/config/SystemItemType';
import { MoneyType } from '#core/money/MoneyType';

/** The id of the parameter with the gold price for a batch of soldiers who are available at once. */
const BATCH_GOLD = 7300;

type Parameters = (id: number) => number;

export interface RecruitCost {
  /** One of `MoneyType`. */
  readonly type: number;
  readonly count: number;
}

const share = (parameter: Parameters, id: number, soldiers: number) =>
  Math.ceil((soldiers * parameter(id)) / (parameter(SystemItemType.CAMP_RECRUIT_UINT) || 1));

export function orderCost(parameter: Parameters, count: number, factor: number): RecruitCost[] {
  return [
    { type: MoneyType.FOOD_CONFIG, count: share(parameter, SystemItemType.CAMP_RECRUIT_FOOD, count * factor) },
    { type: MoneyType.COPPER_COIN_CONFIG, count: share(parameter, SystemItemType.CAMP_RECRUIT_COPPER, count * factor) },
  ];
}

export const soldiersInGold = (parameter: Parameters, count: number): number => share(parameter, BATCH_GOLD, count);

/** Calculates in millionths, as the server does. Otherwise 0.07 × 100 would be rounded up to 8. */
export const orderSeconds = (perSoldier: number, count: number): number =>
  Math.ceil((Math.round(perSoldier * 1e6) * count) / 1e6);
