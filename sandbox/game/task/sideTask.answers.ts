/*
 * Offers all side tasks at once, in any order. Only the claimed ids are stored; counts are worked
 * out from the game whenever records are built. The login sends the full list, later changes send
 * just the rows whose count moved, and a claim is checked, marked and paid.
 */
import type { Goal } from '#content/features/task/goals';
import { rowsOf } from '#content/tables';
import {
  C_SIDE_TASK_COMPLETE_REWARD,
  M_SIDE_TASK_COMPLETE_REWARD,
  M_SIDE_TASK_INFO,
  M_SIDE_TASK_UPDATE,
} from '#guide/task/messages';
import type { SideTaskRow } from '#guide/task/SideTaskVo';
import { amountsOf } from '#items/prop/amounts';
import { addItems } from '../bag/items';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { isReached, progressOf, Told } from './goals';

const TASKS = rowsOf<SideTaskRow & { goal: Goal }>('sideTask');

class SideTasks {
  readonly claimed = new Set<number>();
  readonly told = new Told();
}

export default function sideTask(game: Game): void {
  const state = () => game.state(SideTasks);
  // Object keys are strings, while `claimed` and the client's ids are numbers, hence the
  // conversions.
  const records = () =>
    Object.entries(TASKS).map(([key, row]) => ({
      id: Number(key),
      count: progressOf(game, row!.goal),
      maxCount: row!.goal.count,
      rewardStatus: Number(state().claimed.has(Number(key))),
    }));

  game.onEnter(() => game.send(M_SIDE_TASK_INFO, { taskList: records() }));
  game.onChange(() => {
    // The filter also remembers each count. A claim alone moves no count, so it has its own answer
    // below.
    const taskList = records().filter(({ id, count }) => state().told.isNews(id, count));
    if (taskList.length) game.send(M_SIDE_TASK_UPDATE, { taskList });
  });

  game.on(C_SIDE_TASK_COMPLETE_REWARD, ({ id }) => {
    const row = need(TASKS[id], Refused.GONE);
    need(!state().claimed.has(id), Refused.CLAIMED);
    need(isReached(game, row.goal), Refused.NOT_MET);
    state().claimed.add(id);
    addItems(game, amountsOf(row.award));
    game.send(M_SIDE_TASK_COMPLETE_REWARD, { id });
  });
}
