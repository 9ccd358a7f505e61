/*
 * Builds the goals of three stages, where both the counts asked for and the awards grow with the
 * stage. Shared goals carry a head that nearly fills them, such as 199 of 200 at stage 1, while
 * private ones start from 0.
 */
import { MoneyId } from '#core/money/MoneyId';
import { ERRANDS, type Errand } from '../../task/goals';

/** `head` is what the others have done towards a goal that is shared. */
const shared = (whose: string, errand: (count: number) => Errand, count: number, head: number) => {
  // Only the text changes, so the rest of the errand passes through as it is.
  const { des, ...way } = errand(count);
  return { ...way, des: whose + des, head };
};

/** Private, camp and world goals. */
const goalsOf = (stage: number): (Errand & { head?: number })[][] => [
  [ERRANDS.summon(stage), ERRANDS.recruit(1000 * stage), ERRANDS.beatMonsters(3 * stage), ERRANDS.gather(2 * stage)],
  [
    shared('本国合计', ERRANDS.affair, 200 * stage, 199 * stage),
    shared('本国合计', ERRANDS.beatMonsters, 500 * stage, 495 * stage),
  ],
  [
    shared('全服合计', ERRANDS.summon, 1000 * stage, 999 * stage),
    shared('全服合计', ERRANDS.upgrade, 2000 * stage, 1998 * stage),
  ],
];

/**
 * The key packs stage, kind and place: the second camp goal of stage 2 is 221, with a head of 990
 * and 100 * (2 + 1) = 300 coins.
 */
export default Object.fromEntries(
  [1, 2, 3].flatMap((stage) =>
    goalsOf(stage).flatMap((goals, kindAt) =>
      goals.map(({ des, goal, jump, params, head = 0 }, at) => [
        stage * 100 + (kindAt + 1) * 10 + at,
        {
          kind: kindAt + 1,
          stage,
          des,
          target: goal.count,
          jump,
          params,
          goal,
          head,
          award: [
            { tid: MoneyId.MERGE_SEASON_COIN, count: 100 * (stage + kindAt) },
            { tid: 111103, count: stage },
          ],
        },
      ]),
    ),
  ),
);
