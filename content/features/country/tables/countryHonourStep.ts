/*
 * Turns the thresholds of three honour types into award steps, keyed by 10 * type plus the step
 * from 1.
 */
import { MoneyId } from '#core/money/MoneyId';
import { HonourType } from '#country/nation/constants';

const NEEDS = {
  [HonourType.BUILD]: [2, 10, 30, 60, 100],
  [HonourType.COUNTRY_WAR]: [1, 5, 15, 30, 50],
  [HonourType.PRESTIGE]: [10, 50, 150, 300, 500],
};

const awardOf = (step: number) => [
  { tid: MoneyId.GOLD_COIN, num: 20 * step },
  { tid: MoneyId.COUNTRY_HONOR, num: 100 * step },
  { tid: MoneyId.COPPER_COIN, num: 5000 * step },
];

/**
 * Object.entries yields the types as strings, so they are made numbers again; otherwise `type`
 * would be text in the rows.
 */
export default Object.fromEntries(
  Object.entries(NEEDS).flatMap(([type, needs]) =>
    needs.map((need, i) => [10 * Number(type) + i + 1, { type: Number(type), need, award: awardOf(i + 1) }]),
  ),
);
