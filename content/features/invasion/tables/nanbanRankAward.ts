/*
 * Builds the awards by rank, one row for each band, keyed from 1, with tokens and copper derived
 * from the gold.
 */
import { MoneyId } from '#core/money/MoneyId';

/**
 * First rank, last rank and gold. The bands join without gap or overlap, and gold must divide by 5
 * to give whole tokens.
 */
const BANDS = [
  [1, 1, 500],
  [2, 2, 400],
  [3, 3, 300],
  [4, 10, 200],
  [11, 20, 120],
  [21, 50, 60],
];

export default Object.fromEntries(
  BANDS.map(([startRank, endRank, gold], at) => {
    // The band from 4 to 10 has 200 gold, which makes 40 tokens and 20000 copper.
    const props = [
      { tid: MoneyId.GOLD_COIN, count: gold },
      { tid: MoneyId.NANBAN_TOKEN, count: gold / 5 },
      { tid: MoneyId.COPPER_COIN, count: 100 * gold },
    ];
    return [at + 1, { startRank, endRank, props }];
  }),
);
