/*
 * Prices a rebuild by star: three stars take 6 ESSENCE and 1500 COPPER_COIN, with lock costs of
 * 30, 90 and 180.
 */
import { MoneyId } from '#core/money/MoneyId';
import { ESSENCE, STARS } from '../suits';

export default Object.fromEntries(
  STARS.map((star) => {
    const costItemList = [
      { tid: ESSENCE, num: 2 * star },
      { tid: MoneyId.COPPER_COIN, num: 500 * star },
    ];
    return [star, { costItemList, lockCost: [10 * star, 30 * star, 60 * star] }];
  }),
);
