/*
 * Makes rows for ten seasons, each office type and ranks 1 to 3. The key packs all three, so
 * season 2, type 1, rank 3 is 213.
 */
import { MoneyId } from '#core/money/MoneyId';

/** By office. The first is for players without one. */
const COINS = [600, 3000, 2100, 2100, 2100, 1200, 1200, 1200];

const rowsOf = (season: number, type: number) =>
  [1, 2, 3].map((rank) => {
    // The coins are divided by up to 3 and then halved, so multiples of 12 keep both amounts
    // whole: 2100 at rank 3 gives 700 and 350.
    const coins = COINS[type] / rank;
    const award = `${MoneyId.MERGE_SEASON_COIN},${coins}|${MoneyId.GOLD_COIN},${coins / 2}`;
    return [season * 100 + type * 10 + rank, { season, type, rank: `${rank}`, max_rank: rank, min_rank: rank, award }];
  });

export default Object.fromEntries(
  Array.from({ length: 10 }, (_, at) => COINS.flatMap((_, type) => rowsOf(at + 1, type))).flat(),
);
