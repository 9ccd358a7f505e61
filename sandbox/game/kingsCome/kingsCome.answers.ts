/*
 * Offers a recurring set of tasks with their own awards, and a final prize for the whole set. Two
 * Tiers keep the claims: one measures the goals of the tasks, the other counts the tasks that are
 * no longer locked. On a change in the game the states are joined into one string, and the client
 * is told during a run if that string is news.
 */
import * as wire from '#activity/kingsCome/messages';
import { ClaimState } from '#activity/shared/ClaimState';
import type { KingsComeTask } from '#content/features/kingsCome/tasks';
import { rowsOf } from '#content/tables';
import { amountsOf } from '#items/prop/amounts';
import { ownEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { Claimed } from '../pveAwards/awards.answers';
import { need, Refused } from '../refusal';
import { progressOf, Told } from '../task/goals';

const PARAM_FINAL_AWARD = 7731200;
const TASKS = Object.values(rowsOf<KingsComeTask>('kingsCome')).flatMap((task) =>
  task ? { ...task, id: task.type, need: task.goal.count, awards: amountsOf(task.award) } : [],
);
type Task = (typeof TASKS)[number];

const { num: PRIZES = [] } = rowsOf<{ num: [tid: number, count: number][] }>('sysParam')[PARAM_FINAL_AWARD] ?? {};
const FINAL = { id: 1, need: TASKS.length, awards: PRIZES.map(([tid, count]) => ({ tid, count })) };

class KingsCome {
  readonly told = new Told();
}

export default function kingsCome(game: Game): void {
  const event = ownEvent(game, {
    days: [1, 7],
    every: 14,
    // Uses final and stateOf, which are declared further down, so it must not be called before the
    // setup has reached them.
    tell: () =>
      game.send(wire.M_KING_COME_TASK_INFO, {
        status: final.stateOf(FINAL),
        endTime: event.run?.end,
        taskList: TASKS.map((task) => ({ type: task.type, status: stateOf(task) })),
      }),
  });
  const tasks = new Tiers(game, event, {
    rows: TASKS,
    progress: ({ goal }) => progressOf(game, goal, event.run?.start),
  });
  // A task with a positive param counts as taken once the pass award of that number is claimed,
  // and so helps towards the final prize without a claim here.
  const isTakenOnMap = ({ param }: Task) => param > 0 && game.state(Claimed).passAwards.has(param);
  const stateOf = (task: Task) => (isTakenOnMap(task) ? ClaimState.TAKEN : tasks.stateOf(task));
  const final = new Tiers(game, event, {
    rows: [FINAL],
    // A task that is ready counts already; its award need not be claimed first.
    progress: () => TASKS.filter((task) => stateOf(task) !== ClaimState.LOCKED).length,
  });

  game.onChange(() => {
    const now = [final.stateOf(FINAL), ...TASKS.map(stateOf)].join();
    if (event.run && game.state(KingsCome).told.isNews('kings', now)) event.tell();
  });
  event.on(wire.C_KINGS_COME_AWARD_GET, ({ type }) => {
    const task = need(TASKS.find((task) => task.type === type.value));
    need(task.is_real_award, Refused.NOT_MET);
    const { awards } = tasks.claim(task.id);
    game.send(wire.M_KINGS_COME_AWARD_UPDATE, { task: { type: task.type, status: stateOf(task) }, propList: awards });
  });
  event.on(wire.C_KINGS_COME_FINAL_AWARD_GET, () => {
    const { awards } = final.claim(FINAL.id);
    game.send(wire.M_KINGS_COME_FINAL_AWARD_STATUS, { status: final.stateOf(FINAL), propList: awards });
  });
}
