import { GoalType } from '#activity/strongestArmy/records';
import { goalAward } from '../../contest/awards';

/** The scores that the player has to reach himself, and those that his server has to reach. */
const SCORES = {
  [GoalType.OWN]: [500, 2000, 5000, 10_000, 20_000],
  [GoalType.SERVER]: [100_000, 200_000, 300_000, 400_000, 500_000],
};

export default Object.fromEntries(
  Object.entries(SCORES).flatMap(([type, scores]) =>
    scores.map((score, i) => [
      100 * Number(type) + i + 1,
      { type: Number(type), sort: i + 1, score, award: goalAward(i + 2) },
    ]),
  ),
);
