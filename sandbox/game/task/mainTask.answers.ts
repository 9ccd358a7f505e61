/*
 * Leads the player through the main task table, one row at a time. The state holds the current id
 * and what the client was last told; progress is worked out afresh on each tell. Handing in checks
 * the goal, moves the id on and pays, but sends no new record itself: the change handler finds the
 * new id and tells it.
 */
import type { MainTaskRow } from '#content/features/task/goals';
import { rowsOf } from '#content/tables';
import { C_TASK_SUBMIT, M_TASK_INFO, M_TASK_SUBMIT, M_TASK_UPDATE } from '#guide/task/messages';
import type { Start } from '../../Account';
import { addItems } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { isReached, progressOf, Told } from './goals';

declare module '../deeds' {
  interface DeedKinds {
    mainTask: 'main tasks that were handed in, of their id';
  }
}

const TASKS = rowsOf<MainTaskRow>('mainTask');
const FIRST: Readonly<Record<Start, number>> = { new: 1, middle: 15, late: 21 };

class MainTasks {
  /** The current task. When all are done, the id lies beyond the table. */
  id: number;
  readonly told = new Told();

  constructor(start: Start) {
    this.id = FIRST[start];
  }
}

export default function mainTask(game: Game): void {
  const state = () => game.state(MainTasks);

  function tell(isAsked: boolean): void {
    const { id, told } = state();
    const row = TASKS[id];
    // Beyond the table there is no row: the count is 0, `isComplete` is 0 and an undefined record
    // goes out.
    const count = row ? progressOf(game, row.goal) : 0;
    const isComplete = Number(count === row?.goal.count);
    // Asked before the branch, so that the count is remembered even when the whole record carries
    // it. At a goal of 5, going from 3 to 4 sends the short update; from 4 to 5 turns `7/0` into
    // `7/1` and sends the record.
    const hasMoved = told.isNews('count', count);
    // Only the whole record tells the tutorial that a task is finished.
    if (told.isNews('task', `${id}/${isComplete}`) || isAsked) {
      const record = row && {
        id,
        des: row.des,
        count,
        maxCount: row.goal.count,
        funId: row.jump,
        params: row.params,
        weakGuideId: row.mark,
        rewardList: row.rewards,
        isComplete,
      };
      game.send(M_TASK_INFO, record);
    } else if (hasMoved) game.send(M_TASK_UPDATE, { count, isComplete });
  }

  game.onEnter(() => tell(true));
  game.onChange(() => tell(false));

  game.on(C_TASK_SUBMIT, () => {
    const row = need(TASKS[state().id], Refused.CLAIMED);
    need(isReached(game, row.goal), Refused.NOT_MET);
    game.send(M_TASK_SUBMIT, { result: 0 });
    // The deed gets the old id, and only then does the id step on. `row` was read before, so the
    // rewards are still those of the finished task.
    reportDeed(game, 'mainTask', { of: state().id++ });
    addItems(game, row.rewards);
  });

  game.onGm({ module: '任务', desc: '设置主线任务', cmd: 'set task 编号', example: 'set task 7' }, (id) => {
    need(TASKS[id]);
    state().id = id;
  });
}
