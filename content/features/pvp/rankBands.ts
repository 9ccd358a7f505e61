import { MoneyId } from '#core/money/MoneyId';

/** The best and the worst rank of each band, and its share of what the first wins. */
const BANDS = [
  [1, 1, 1],
  [2, 2, 0.8],
  [3, 3, 0.7],
  [4, 10, 0.5],
  [11, 20, 0.4],
  [21, 50, 0.3],
  [51, 200, 0.2],
] as const;

/** A table of rank awards, by what the first wins of the mode's coin and of gold. */
export function rankBands(coin: number, coins: number, gold: number) {
  const row = ([best, worst, share]: (typeof BANDS)[number]) => ({
    rank: best === worst ? `${best}` : `第${best}-${worst}名`,
    max_rank: best,
    min_rank: worst,
    award: `${coin},${Math.round(coins * share)}|${MoneyId.GOLD_COIN},${Math.round(gold * share)}`,
  });
  return Object.fromEntries(BANDS.map((band, at) => [at + 1, row(band)]));
}
