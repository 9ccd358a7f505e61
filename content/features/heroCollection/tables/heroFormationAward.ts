/*
 * Builds two ladders of rewards, one for each reward_type, whose amounts grow evenly with the
 * rung.
 */
import { MoneyId } from '#core/money/MoneyId';
import { STAR_ITEM } from '../../hero/stars';

const ladder = (type: number, targets: readonly number[]) =>
  targets.map((param, at) => {
    const reward = [
      { tid: MoneyId.HERO_FORMATION, num: 60 * (at + 1) },
      { tid: MoneyId.GOLD_COIN, num: 20 * (at + 1) },
      { tid: STAR_ITEM, num: 5 * (at + 1) },
    ];
    // The third rung of type 1 has key 103 and pays 180, 60 and 15. Keys stay apart while a ladder
    // has fewer than 100 rungs.
    return [type * 100 + at + 1, { reward_type: type, param, reward }];
  });

export default Object.fromEntries([
  ...ladder(1, [1, 3, 6, 9, 12, 16, 20, 24]),
  ...ladder(2, [5, 10, 20, 35, 50, 80, 120, 180]),
]);
