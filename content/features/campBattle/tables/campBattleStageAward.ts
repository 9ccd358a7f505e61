/*
 * Lists seven awards by passes; the second prize grows every other row: 1, 1, 2, 2, 3, 3, 4.
 */
import { MoneyId } from '#core/money/MoneyId';

export default Object.fromEntries(
  [1, 4, 8, 12, 20, 30, 40].map((passes, at) => [
    at + 1,
    {
      pass_num: passes,
      award: [
        { tid: MoneyId.CAMP_BATTLE_COIN, num: 100 * (at + 1) },
        { tid: 110401, num: 1 + (at >> 1) },
      ],
    },
  ]),
);
