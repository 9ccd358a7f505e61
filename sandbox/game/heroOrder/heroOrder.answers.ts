/*
 * Runs a task-and-level order that repeats every 14 days and fills all of them, so one run follows
 * the other without a gap. Claimed tasks award an experience item, onGive turns that item into the
 * run's experience, and the ladder reads the experience as the points for its levels. The ladder
 * also handles the paid upgrade and its extra items. Changes are sent as small updates, while
 * `tell` sends the whole configuration and state.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { levelRows, taskRows } from '#content/features/pass/rows';
import { ERRANDS as Do } from '#content/features/task/goals';
import { amountsOf } from '#items/prop/amounts';
import * as wire from '#pay/heroOrder/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import { itemsOf, onGive } from '../bag/items';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { Ladder } from '../pass/ladder';
import { followTasks, levelTiers, taskList, taskStatuses, taskTiers } from '../pass/tasks';
import { GOLD_FOR_MONEY, productId } from '../recharge/payments';
import { need, Refused } from '../refusal';

const DAYS = 14;
const GOOD = 1;
const PRICE = 98;
const EXP = 7731101;
const EXTRA = itemsOf({ 110401: 10 });
const LEVELS = levelTiers(levelRows(20));
/**
 * These flags serve as indexes into TASKS and the lists made from it, so the order of TASKS has to
 * follow their values.
 */
const { DAILY_TASK, ORDER_TASK } = wire.GOD_HERO_ORDER_FLAG;
/** The two lists of tasks, by their flag. */
const TASKS = [
  taskRows({ tid: EXP, num: 20 }, [Do.login(1), Do.win(3), Do.raiseHeroes(3), Do.strengthen(2), Do.summon(1)]),
  taskRows({ tid: EXP, num: 100 }, [
    Do.win(30),
    Do.summon(20),
    Do.raiseHeroes(50),
    Do.beatMonsters(20),
    Do.gather(10),
    Do.research(5),
    Do.offer(10),
  ]),
];

/**
 * Turns the rows of one list into the client's records. The row's key becomes the task id, and
 * since object keys are strings, it is converted to a number.
 */
const taskRecords = (flag: number) =>
  Object.entries(TASKS[flag]).map(([taskId, { count, des, funID, client_str, weak_guide, award }]) => ({
    taskId: Number(taskId),
    needCount: count,
    des,
    funID,
    clientStr: Number(client_str),
    weekGuild: weak_guide,
    awardList: amountsOf(award),
  }));

export default function heroOrder(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.GOD_HERO_ORDER,
    days: [1, DAYS],
    every: DAYS,
    // Uses `earned`, `tasks` and `ladder`, which are declared further down, so it can't run before
    // the set-up has finished.
    tell() {
      game.send(wire.M_GOD_HERO_ORDER_CFG, {
        dailyTaskList: taskRecords(DAILY_TASK),
        orderTaskList: taskRecords(ORDER_TASK),
        awardList: LEVELS.map(({ id, need, awards, seniorAwards }) => ({
          id,
          needNum: need,
          awardList: awards,
          seniorAwardList: seniorAwards,
        })),
        payAwardList: EXTRA,
        payItemId: productId(rechargeType.GOD_HERO_ORDER, GOOD),
        expItemId: EXP,
      });
      game.send(wire.M_GOD_HERO_ORDER_INFO, {
        awardStatusList: LEVELS.flatMap(({ id }) => {
          // Levels without a claim are left out of the list: the empty array disappears in
          // flatMap.
          const state = ladder.claimedOf(id);
          return state ? { awardId: id, state } : [];
        }),
        dailyTaskList: taskStatuses(tasks[DAILY_TASK]),
        orderTaskList: taskStatuses(tasks[ORDER_TASK]),
        exp: earned().exp,
        advanced: Number(ladder.isAdvanced),
      });
    },
  });
  // The experience belongs to one run of the event and begins at 0. It is fetched through
  // `earned()` at each use and not held, so that a later run doesn't write to an old record.
  const earned = event.perRun(() => ({ exp: 0 }));
  const tasks = TASKS.map((rows, flag) => taskList(game, event, taskTiers(rows), flag === DAILY_TASK));
  const ladder = new Ladder(game, event, {
    rows: LEVELS,
    // A function and not a number, so that the ladder sees the experience of the moment.
    points: () => earned().exp,
    type: rechargeType.GOD_HERO_ORDER,
    good: { innerId: GOOD, name: '进阶神将令', price: PRICE, gold: PRICE * GOLD_FOR_MONEY },
    extra: EXTRA,
    tellAdvanced: () => game.send(wire.M_GOD_HERO_ORDER_ADVANCED_UPDATE, { advanced: 1 }),
  });

  tasks.forEach((list, flag) => {
    // The flag in the text gives the two lists different keys, "hero order 0" and "hero order 1".
    followTasks(game, `hero order ${flag}`, list, event, () =>
      game.send(wire.M_GOD_HERO_ORDER_TASK_UPDATE, { flag, taskList: taskStatuses(list) }),
    );
  });
  // Counts the experience item wherever it comes from, not just from tasks. Claiming one daily
  // task (20) and one order task (100) raises the experience by 120.
  onGive(game, { tid: EXP }, ({ count }) => {
    earned().exp += count;
    game.send(wire.M_GOD_HERO_ORDER_EXP_UPDATE, { exp: earned().exp });
  });
  event.on(wire.C_GOD_HERO_ORDER_TASK_SUBMIT, ({ flag, taskId }) => {
    // A flag without a list yields undefined and is refused here, before anything is claimed.
    const { awards } = need(tasks[flag.value], Refused.GONE).claim(taskId.value);
    game.send(wire.M_GOD_HERO_ORDER_TASK_SUBMIT, { propList: awards });
  });
  event.on(wire.C_GOD_HERO_ORDER_TAKE_AWARD, ({ awardId: { value: awardId } }) => {
    // The claim must come first, so that the state sent below already includes it.
    const propList = ladder.claim(awardId);
    game.send(wire.M_GOD_HERO_ORDER_TAKE_AWARD, { awardId, state: ladder.claimedOf(awardId), propList });
  });
}
