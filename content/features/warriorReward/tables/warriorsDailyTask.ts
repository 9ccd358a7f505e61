/*
 * Builds the daily tasks: six errands, with 20 MERIT as the award.
 */
import { taskRows } from '../../pass/rows';
import { ERRANDS as Do } from '../../task/goals';
import { MERIT } from '../merit';

export default taskRows({ tid: MERIT, num: 20 }, [
  Do.login(1),
  Do.win(3),
  Do.recruit(200),
  Do.raiseHeroes(3),
  Do.strengthen(2),
  Do.summon(1),
]);
