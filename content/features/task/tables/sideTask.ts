/*
 * Flattens the classes, their chains and the errands in them into one table of side tasks. The
 * places in the nested lists give the key, the class numbers and the level, so moving an entry
 * changes its identity.
 */
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { ERRANDS as Do, type Errand } from '../goals';

const BY_CITY_LEVEL = 1;
const BY_MAIN_BUILDING = 2;

type Chain = readonly [errands: readonly Errand[], prize: number, openType: number, openValue: number];

/** The three classes are building, war and heroes. Each chain is a sub class. */
const CLASSES: readonly (readonly Chain[])[] = [
  [
    [[3, 5, 10, 15].map((level) => Do.raise(Id.WALL, level)), MoneyId.STONES, BY_MAIN_BUILDING, 2],
    [[1, 5, 15].map(Do.research), MoneyId.WOOD, BY_MAIN_BUILDING, 3],
  ],
  [
    [[4, 10, 16].map(Do.takeCities), MoneyId.COPPER_COIN, BY_CITY_LEVEL, 3],
    [[3, 10, 30].map(Do.beatMonsters), MoneyId.FOOD, BY_CITY_LEVEL, 5],
  ],
  [[[10, 30, 60].map(Do.strengthen), MoneyId.GENERALS_EXP, BY_CITY_LEVEL, 3]],
];

/**
 * The key holds class, chain and step: the third errand of the second war chain is 2203, and it
 * awards 9000 food and 30 gold. Keys stay unique while a class has at most 9 chains and a chain at
 * most 99 errands.
 */
export default Object.fromEntries(
  CLASSES.flatMap((chains, main) =>
    chains.flatMap(([errands, prize, open_type, open_value], sub) =>
      errands.map(({ des, goal, jump, params, mark }, i) => [
        1000 * (main + 1) + 100 * (sub + 1) + i + 1,
        {
          type: main + 1,
          icon: main + 1,
          des,
          goal,
          funID: jump,
          client_str: params,
          weak_guide: mark,
          award: [
            { tid: prize, num: 3000 * (i + 1) },
            { tid: MoneyId.GOLD_COIN, num: 10 * (i + 1) },
          ],
          level: i + 1,
          open_type,
          open_value,
          main_class: main + 1,
          sub_class: sub + 1,
        },
      ]),
    ),
  ),
);
