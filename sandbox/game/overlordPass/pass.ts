// What the stand-in does for every pass. Each has its own rows and messages.
import { ERRANDS as Do, type Errand } from '#content/features/task/goals';
import type {
  PassGoalMsgVo,
  PassGoalStatusMsgVo,
  PassTaskMsgVo,
  PassTaskStatusMsgVo,
} from '#pay/overlordPass/passMessages';
import type { Amount } from '../bag/Bag';
import { itemsOf, owned } from '../bag/items';
import { countDeeds } from '../deeds';
import { operateEvent } from '../events/schedule';
import { type Tier, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import type { Values } from '../records';
import { progressOf } from '../task/goals';
import { midnightOf } from '../time';

const DAYS = 7;
const COINS = 20;
const CHANGING = [
  Do.win(2),
  Do.recruit(100),
  Do.raiseHeroes(3),
  Do.summon(1),
  Do.research(1),
  Do.strengthen(3),
  Do.upgrade(1),
];
const PRIZES = [110001, 110032, 111102, 110052, 110401, 110033, 111103];
const LEVELS = [20, 60, 120, 180, 240, 300, 360, 420, 480, 540];
const PAYMENTS = [60, 300, 680, 1280, 3280, 6480];

interface Goal extends Tier {
  readonly desc: string;
}

interface Task extends Goal {
  readonly day: number;
  readonly errand: Errand;
}

const tasksOf = (coin: number, shift: number): Task[] =>
  Array.from({ length: DAYS }, (_, i) =>
    [Do.login(1), ...[0, 2, 4].map((step) => CHANGING[(i + step + shift) % CHANGING.length])].map((errand, n) => ({
      id: 10 * (i + 1) + n,
      day: i + 1,
      need: errand.goal.count,
      desc: errand.des,
      errand,
      awards: itemsOf({ [coin]: COINS, [PRIZES[(i + n + shift) % PRIZES.length]]: 1, 100004: 2000 }),
    })),
  ).flat();

const goalsOf = (
  needs: readonly number[],
  desc: (need: number, id: number) => string,
  awards: (id: number) => Amount[],
) => needs.map((need, i): Goal => ({ id: i + 1, need, desc: desc(need, i + 1), awards: awards(i + 1) }));

const LEVEL_GOALS = goalsOf(
  LEVELS,
  (_, level) => `${level}级奖励`,
  (level) => itemsOf({ 100002: 50 * level, [PRIZES[level % PRIZES.length]]: level, 111101: 2 }),
);
const PAY_GOALS = goalsOf(
  PAYMENTS,
  (gold) => `累计充值${gold}元宝`,
  (n) => itemsOf({ 100002: 100 * n, 110033: 2 * n, 111103: 3 * n, 110053: n }),
);

interface PassStatuses {
  readonly tasks: Values<PassTaskStatusMsgVo>[];
  readonly pay: Values<PassGoalStatusMsgVo>[];
  readonly levels: Values<PassGoalStatusMsgVo>[];
  readonly accCount: number;
}

interface PassPlan {
  /** The pass's `OPERATE_ACTIVITY_TYPE`. */
  readonly type: number;
  /** The pass's currency, as an item. */
  readonly coin: number;
  /**
   * By how many places the pass's tasks and prizes are shifted. Otherwise two passes would ask for the same on one day.
   */
  readonly shift?: number;
  /** Takes away the coins that are left from the pass's last run. */
  readonly begin: () => void;
  readonly tellGoals: (
    tasks: Values<PassTaskMsgVo>[],
    pay: Values<PassGoalMsgVo>[],
    levels: Values<PassGoalMsgVo>[],
  ) => void;
  readonly tellAll: (statuses: PassStatuses) => void;
  /** Sends one list that has changed. */
  readonly tellNews: Readonly<Record<'tasks' | 'pay' | 'levels', (statuses: PassStatuses) => void>>;
}

class Told {
  /** The lists that the client was last told, by pass and list. */
  readonly lists = new Map<string, string>();
}

const goalRecord = ({ id, need, desc, awards }: Goal) => ({ id, needCount: need, desc, awardList: awards });

const taskRecord = ({ id, day, need, desc, errand, awards }: Task) => ({
  taskId: id,
  day,
  needCount: need,
  desc,
  jumpId: errand.jump,
  subPage: Number(errand.params),
  awardList: awards,
});

/** Starts the pass. Its awards are claimed from the lists that this returns. */
export function runPass(game: Game, plan: PassPlan) {
  const taskRows = tasksOf(plan.coin, plan.shift ?? 0);
  const event = operateEvent(game, {
    type: plan.type,
    days: [1, DAYS],
    every: 2 * DAYS,
    begin: plan.begin,
    tell() {
      plan.tellGoals(taskRows.map(taskRecord), PAY_GOALS.map(goalRecord), LEVEL_GOALS.map(goalRecord));
      whatIsNew();
      plan.tellAll(statuses());
    },
  });
  const tasks = new Tiers(game, event, {
    rows: taskRows,
    progress: ({ day, errand }) => (day === event.day ? progressOf(game, errand.goal, midnightOf(game.now())) : 0),
  });
  const paid = () => (event.run ? countDeeds(game, 'pay', { since: event.run.start }) : 0);
  const pay = new Tiers(game, event, { rows: PAY_GOALS, progress: paid });
  const levels = new Tiers(game, event, { rows: LEVEL_GOALS, progress: () => owned(game, plan.coin) });

  const statuses = (): PassStatuses => ({
    tasks: tasks.list().map(({ id, state, progress }) => ({ taskId: id, status: state, count: progress })),
    pay: pay.list().map(({ id, state }) => ({ id, status: state })),
    levels: levels.list().map(({ id, state }) => ({ id, status: state })),
    accCount: paid(),
  });
  /** Returns the lists that have changed since they were last sent, and counts them as sent. */
  const whatIsNew = () => {
    const { lists } = game.state(Told);
    const now = statuses();
    return (['tasks', 'pay', 'levels'] as const).filter((kind) => {
      const key = `${plan.type} ${kind}`;
      const text = JSON.stringify([now[kind], kind === 'pay' && now.accCount]);
      const isNews = lists.get(key) !== text;
      lists.set(key, text);
      return isNews;
    });
  };
  game.onChange(() => {
    if (event.run) for (const kind of whatIsNew()) plan.tellNews[kind](statuses());
  });
  return { event, tasks, pay, levels };
}
