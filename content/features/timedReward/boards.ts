// The pages of the limited-time reward: what they ask for, and how their banners look.
import { MoneyId } from '#core/money/MoneyId';
import type { Looks } from '../events/banners';
import { ERRANDS as Do, type Errand } from '../task/goals';

interface Award {
  readonly tid: number;
  readonly count: number;
}

/**
 * Extends the banner's looks, so a board can be given to eventBanner as it stands.
 */
interface Board extends Looks {
  /** The id of the page and of its banner. */
  readonly type: number;
  /**
   * Pairs an errand with what it pays. The same kind of errand may come back with a higher count
   * and its own award, as with 3, 10 and 25 wins.
   */
  readonly goals: readonly (readonly [Errand, readonly Award[]])[];
}

/**
 * The gold also sets the copper, 500 for each: prize(30, 110052, 2) pays 30 gold, 2 of item 110052
 * and 15000 copper.
 */
const prize = (gold: number, tid: number, count: number): Award[] => [
  { tid: MoneyId.GOLD_COIN, count: gold },
  { tid, count },
  { tid: MoneyId.COPPER_COIN, count: 500 * gold },
];

/**
 * A banner is found by type, and the first board is the one shown for an unknown id, so the list
 * must not be empty and its first place matters.
 */
export const BOARDS: readonly Board[] = [
  {
    type: 1,
    name: '沙场建功',
    slogan: '斩将夺旗 论功行赏',
    hero: 2005,
    sky: 'crimson',
    goals: [
      [Do.win(3), prize(30, 110052, 2)],
      [Do.win(10), prize(60, 110053, 2)],
      [Do.win(25), prize(120, 110054, 1)],
      [Do.claimIncome(3), prize(30, 113003, 5)],
      [Do.beatMonsters(3), prize(40, 111005, 1)],
      [Do.beatMonsters(12), prize(100, 110054, 1)],
      [Do.gather(5), prize(60, 110056, 1)],
    ],
  },
  {
    type: 2,
    name: '强兵砺将',
    slogan: '厉兵秣马 枕戈待旦',
    hero: 3010,
    sky: 'lake',
    goals: [
      [Do.summon(1), prize(20, 110031, 20)],
      [Do.summon(20), prize(100, 110511, 3)],
      [Do.raiseHeroes(10), prize(40, 110032, 10)],
      [Do.strengthen(10), prize(60, 120003, 10)],
      [Do.recruit(10_000), prize(80, 110053, 2)],
    ],
  },
  {
    type: 3,
    name: '治国安邦',
    slogan: '仓廪充实 百业俱兴',
    hero: 1006,
    sky: 'amber',
    goals: [
      [Do.affair(5), prize(30, 113006, 3)],
      [Do.offer(3), prize(30, 110052, 3)],
      [Do.research(2), prize(60, 111103, 1)],
      [Do.upgrade(2), prize(60, 111103, 1)],
      [Do.upgrade(6), prize(150, 111009, 1)],
    ],
  },
];
