/*
 * Builds the rows for joining two to five equal souls into the next one, for each soul below the
 * golden one.
 */
import { MoneyId } from '#core/money/MoneyId';
import { GOLDEN_SOUL, SOULS } from '../souls';

/**
 * The key is the colour times ten plus the count, so two souls of colour 3 are row 32. The rate
 * rises from 2500 for two to 10000 for five.
 */
export default Object.fromEntries(
  SOULS.filter(({ tid }) => tid < GOLDEN_SOUL).flatMap(({ tid, color }, at) =>
    [2, 3, 4, 5].map((count) => [
      color * 10 + count,
      {
        quality: color,
        cost_num: count,
        cost_soul: tid,
        get_soul: tid + 1,
        success_rate: 2500 * (count - 1),
        cost: [{ tid: MoneyId.COPPER_COIN, num: 1000 * (at + 1) }],
        need_lvl: 14 + 4 * at,
      },
    ]),
  ),
);
