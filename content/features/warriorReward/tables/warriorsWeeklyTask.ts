/*
 * Builds the weekly tasks: six errands, with 60 MERIT as the award.
 */
import { taskRows } from '../../pass/rows';
import { ERRANDS as Do } from '../../task/goals';
import { MERIT } from '../merit';

export default taskRows({ tid: MERIT, num: 60 }, [
  Do.win(20),
  Do.beatMonsters(10),
  Do.gather(8),
  Do.research(3),
  Do.offer(5),
  Do.affair(10),
]);
