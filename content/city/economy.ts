// The prices, times and yields of the sample's buildings, from which the tables of levels are made.
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import type { MoneyRow } from '#core/money/MoneyTypeVo';

export const TOP_LEVEL = 20;
export const LEVELS = Array.from({ length: TOP_LEVEL }, (_, i) => i + 1);
/** How many buildings of one resource the city can have. Their ids follow the id of the kind. */
export const PER_KIND = 6;

export const idsOfKind = (kind: number): number[] => Array.from({ length: PER_KIND }, (_, i) => kind + i + 1);

/** Rounds to two significant digits, as a designer would write it. */
export const rounded = (amount: number): number => Number(amount.toPrecision(2));

/** What each kind yields in an hour at the first level. */
export const YIELDS = {
  [PRODUCE_TYPE.FOOD]: { tid: MoneyId.FOOD, count: 1200 },
  [PRODUCE_TYPE.WOOD]: { tid: MoneyId.WOOD, count: 1200 },
  [PRODUCE_TYPE.STONE]: { tid: MoneyId.STONES, count: 900 },
  [PRODUCE_TYPE.TRAIN]: { tid: MoneyId.GENERALS_EXP, count: 400 },
  [PRODUCE_TYPE.COPPER]: { tid: MoneyId.COPPER_COIN, count: 600 },
};

/** The price and the time of a building, as a multiple of those of a resource building. */
export const weightOf = (buildId: number): number => (buildId === Id.MAINCITY ? 3 : buildId < Id.PRODUCE_FOOD ? 2 : 1);

export function costOf(buildId: number, level: number): MoneyRow[] {
  const base = 150 * weightOf(buildId) * level ** 1.7;
  const costs = [
    { type: MoneyType.WOOD_CONFIG, val: rounded(base) },
    { type: MoneyType.FOOD_CONFIG, val: rounded(base * 0.8) },
    { type: MoneyType.STONES_CONFIG, val: rounded(base * 0.5) },
  ];
  return level > 3 ? costs : costs.slice(0, 2);
}

/** In seconds. The first levels are short enough to watch. */
export const timeOf = (buildId: number, level: number): number => 5 * Math.round(weightOf(buildId) * 3 * level ** 1.6);
