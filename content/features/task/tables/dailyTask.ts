/*
 * Builds the daily task rows from one list, where an errand's place, counted from 1, is both its
 * key and its icon number.
 */
import { SystemIconID } from '#core/const/SystemIconID';
import { type DailyTaskRow, ERRANDS as Do, type Errand } from '../goals';

const DAY: readonly (readonly [Errand, liveness: number, needs?: number])[] = [
  [Do.login(1), 10],
  [Do.win(2), 15],
  [Do.summon(1), 10],
  [Do.raiseHeroes(3), 10],
  [Do.upgrade(1), 15],
  [Do.recruit(100), 10],
  [Do.offer(2), 10, SystemIconID.MAIN_CITY_ALTER],
  [Do.research(1), 10, SystemIconID.SCIENCE],
  [Do.strengthen(3), 10],
  [Do.beatMonsters(2), 15, SystemIconID.MAIN_WAR_WORLD],
  [Do.affair(1), 10, SystemIconID.AFFAIR],
];

/**
 * Prizes follow liveness: the second errand's 15 gives 3000 copper and 30 exp. Without a third
 * value, needs is 0.
 */
export default Object.fromEntries(
  DAY.map(([errand, liveness, needs = 0], i): [number, DailyTaskRow] => [
    i + 1,
    { ...errand, icon: i + 1, liveness, needs, copper: 200 * liveness, exp: 2 * liveness },
  ]),
);
