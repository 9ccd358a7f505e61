/*
 * Builds six awards keyed from 1, each worth more than the one before.
 */
import { MoneyId } from '#core/money/MoneyId';

export default Object.fromEntries(
  [100, 250, 500, 800, 1200, 1600].map((count, at) => {
    // The third row has count 500 and gives 30 tokens and 10000 food. The item id stops rising at
    // 110055, so the last two rows share it.
    const award = [
      { tid: MoneyId.NANBAN_TOKEN, count: 10 * (at + 1) },
      { tid: MoneyId.FOOD, count: 20 * count },
      { tid: 110051 + Math.min(at, 4), count: 1 },
    ];
    return [at + 1, { count, award }];
  }),
);
