/*
 * Lists the rewards for reaching a number of arena challenges, growing evenly with that number.
 */
import { MoneyId } from '#core/money/MoneyId';

/**
 * Ten challenges bring 280 honour points, 30 gold and 1 arena coin; five bring no arena coin.
 * Numbers from 10 up should be multiples of ten to keep the coins whole.
 */
const row = (challenges: number) => ({
  pass_num: challenges,
  award: [
    { tid: MoneyId.HONORINTEGRAL, num: 80 + 20 * challenges },
    { tid: MoneyId.GOLD_COIN, num: 10 + 2 * challenges },
    ...(challenges >= 10 ? [{ tid: MoneyId.ARENA_COIN, num: challenges / 10 }] : []),
  ],
});

export default Object.fromEntries([1, 3, 5, 10, 20, 40, 60].map((challenges, at) => [at + 1, row(challenges)]));
