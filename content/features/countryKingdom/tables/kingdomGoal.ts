import { KINGDOM_STAGES, kingdomAward } from '../stages';

/** The scores for the player's own goals, and for his nation's. */
const SCORES = [
  [100, 500, 1500],
  [5000, 12_000, 20_000],
];

export default Object.fromEntries(
  KINGDOM_STAGES.flatMap((_, at) =>
    SCORES.flatMap((scores, kind) =>
      scores.map((score, i) => [
        100 * (at + 1) + 10 * (kind + 1) + i,
        { stage: at + 1, target: kind + 1, score, award: kingdomAward(2 * i + 1) },
      ]),
    ),
  ),
);
