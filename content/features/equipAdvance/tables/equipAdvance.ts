import { MoneyId } from '#core/money/MoneyId';

const DARK_IRON = 120003;
const STAR_IRON = 120004;
/** The id of the plainest piece of each slot. The ids of the better pieces follow it. */
const FIRSTS = [115101, 115201, 115301, 115401];
/** Copper, dark iron and star iron, from each tier to the next. */
const PRICES = [
  [1000, 10, 0],
  [3000, 30, 0],
  [8000, 80, 2],
  [20_000, 160, 10],
  [50_000, 320, 30],
];

const tiersFrom = (first: number) =>
  PRICES.map((counts, tier) => {
    const costs = [MoneyId.COPPER_COIN, DARK_IRON, STAR_IRON].map((tid, at) => ({ tid, count: counts[at] }));
    return [first + tier, { next_id: first + tier + 1, costs: costs.filter(({ count }) => count) }];
  });

export default Object.fromEntries(FIRSTS.flatMap(tiersFrom));
