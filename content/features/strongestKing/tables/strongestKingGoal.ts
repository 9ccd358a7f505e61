/*
 * Gives each stage the same five scores: stage 2 with its third score, 1000, has id 203.
 */
import { goalAward } from '../../contest/awards';
import { KING_CYCLE, KING_STAGES } from '../stages';

const SCORES = [100, 500, 1000, 2000, 4000];

export default Object.fromEntries(
  KING_STAGES.flatMap((_, at) =>
    SCORES.map((score, i) => [
      100 * (at + 1) + i + 1,
      { cycle: KING_CYCLE, stage: at + 1, score, award: goalAward(i + 1) },
    ]),
  ),
);
