/*
 * Builds one row for each soul colour, with costs that rise by 2 blood and 400 copper a step.
 */
import { ColorType } from '#core/color/ColorType';
import { MoneyId } from '#core/money/MoneyId';
import { DRAGON_BLOOD, LUCKY_PEARL, SOULS } from '../souls';

export default Object.fromEntries(
  SOULS.map(({ color }, at) => {
    // As a number, 1 or 0, this serves as both flags and also turns insure_num into 10 or 0.
    const isFine = Number(color >= ColorType.RED);
    const cost = [
      { tid: DRAGON_BLOOD, num: 2 * (at + 1) },
      { tid: MoneyId.COPPER_COIN, num: 400 * (at + 1) },
    ];
    const lucky_cost = isFine ? [{ tid: LUCKY_PEARL, num: 1 }] : [];
    return [color, { quality: color, is_lucky: isFine, is_insure: isFine, insure_num: 10 * isFine, cost, lucky_cost }];
  }),
);
