/*
 * Hands `taskRows` ten errands and 120 feats. Errands that the weekly list shares have higher
 * goals here, such as 50 wins against 10.
 */
import { MoneyId } from '#core/money/MoneyId';
import { taskRows } from '../../pass/rows';
import { ERRANDS as Do } from '../../task/goals';

export default taskRows({ tid: MoneyId.SEASON_ORDER_FEATS, num: 120 }, [
  Do.win(50),
  Do.gather(30),
  Do.beatMonsters(50),
  Do.recruit(20_000),
  Do.summon(30),
  Do.raiseHeroes(100),
  Do.strengthen(50),
  Do.offer(20),
  Do.affair(30),
  Do.upgrade(10),
]);
