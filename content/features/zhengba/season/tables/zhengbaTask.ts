/*
 * Six tasks, numbered from 1: the third has count 250 and awards 300 coins and 3 of item 113003.
 */
import { MoneyId } from '#core/money/MoneyId';

export default Object.fromEntries(
  [20, 100, 250, 500, 1000, 2000].map((count, at) => [
    at + 1,
    {
      count,
      award: [
        { tid: MoneyId.ZHENGBA_COIN, count: 100 * (at + 1) },
        { tid: 113003, count: at + 1 },
      ],
    },
  ]),
);
