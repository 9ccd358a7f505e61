import { MoneyId } from '#core/money/MoneyId';

const TOP_LEVEL = 60;

/** `exp` is what the player needs to reach the next level; only the server reads it. */
const rowOf = (level: number) => ({
  exp: 100 * level,
  rob: 5000 * level,
  award_level: [
    { tid: MoneyId.GOLD_COIN, num: 5 * level },
    { tid: MoneyId.WOOD, num: 1000 * level },
    { tid: MoneyId.FOOD, num: 1000 * level },
    { tid: MoneyId.ARMY_CONTRIBUTION, num: 20 * level },
  ],
});

export default Object.fromEntries(Array.from({ length: TOP_LEVEL }, (_, i) => [i + 1, rowOf(i + 1)]));
