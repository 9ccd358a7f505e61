/*
 * Hands `taskRows` eight errands and 60 feats, half of what the longer list has; logging in and
 * research occur only here.
 */
import { MoneyId } from '#core/money/MoneyId';
import { taskRows } from '../../pass/rows';
import { ERRANDS as Do } from '../../task/goals';

export default taskRows({ tid: MoneyId.SEASON_ORDER_FEATS, num: 60 }, [
  Do.login(1),
  Do.win(10),
  Do.gather(5),
  Do.beatMonsters(10),
  Do.recruit(2000),
  Do.raiseHeroes(20),
  Do.strengthen(10),
  Do.research(3),
]);
