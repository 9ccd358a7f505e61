/*
 * Keys the stage rewards from 1; row 3, for 5 challenges, gives 180 team coins and 20 gold.
 */
import { MoneyId } from '#core/money/MoneyId';

const row = (challenges: number) => ({
  pass_num: challenges,
  award: [
    { tid: MoneyId.TEAM_PK_COIN, num: 80 + 20 * challenges },
    { tid: MoneyId.GOLD_COIN, num: 10 + 2 * challenges },
  ],
});

export default Object.fromEntries([1, 3, 5, 10, 20, 40].map((challenges, at) => [at + 1, row(challenges)]));
