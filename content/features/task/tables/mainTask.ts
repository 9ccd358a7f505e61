import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { ERRANDS as Do, type MainTaskRow } from '../goals';

/**
 * The tutorial claims no task before it has the main building raised, so that task is the first. The player has done
 * the next ones on the way there. The tasks 4, 11 and 18 bring a new chapter.
 */
const STORY = [
  Do.raise(Id.MAINCITY, 2),
  Do.ownHeroes(3),
  Do.takeCities(3),
  Do.raise(Id.STORE, 2),
  Do.heroLevel(5),
  Do.build(Id.PRODUCE_FOOD),
  Do.raise(Id.MAINCITY, 3),
  Do.research(1),
  Do.raise(Id.CAMP, 2),
  Do.recruit(100),
  Do.offer(1),
  Do.raise(Id.WALL, 2),
  Do.raise(Id.MAINCITY, 4),
  Do.beatMonsters(2),
  Do.raise(Id.STORE, 4),
  Do.build(Id.PRODUCE_STONE),
  Do.takeCities(8),
  Do.raise(Id.MAINCITY, 6),
  Do.gather(1),
  Do.cityLevel(15),
  Do.raise(Id.MAINCITY, 16),
];

export default Object.fromEntries(
  STORY.map((errand, i): [number, MainTaskRow] => [
    i + 1,
    {
      ...errand,
      rewards: [
        // The main building's fourth level is the first that takes stone.
        { tid: i < 12 ? MoneyId.WOOD : MoneyId.STONES, count: 2000 + 500 * i },
        { tid: MoneyId.COPPER_COIN, count: 2000 + 500 * i },
        { tid: MoneyId.GENERALS_EXP, count: 500 + 250 * i },
        { tid: MoneyId.MAINCITY_EXP, count: 20 + 10 * i },
      ],
    },
  ]),
);
