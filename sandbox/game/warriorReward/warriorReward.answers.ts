/*
 * Runs an event of four weeks in which merit unlocks the levels of a reward ladder. Claimed tasks
 * and other gifts of the MERIT item come in through `onGive`, bought levels through
 * `payForLevels`, and both end in `rise`, which stores the new total and tells the client. The
 * ladder reads that total to decide what can be claimed. Daily tasks belong to the event itself,
 * weekly ones to a second cycle of seven days.
 */
import type { PassTaskRow } from '#content/features/pass/rows';
import { MERIT } from '#content/features/warriorReward/merit';
import { rowsOf } from '#content/tables';
import type { LevelRow } from '#pay/pass/ladderTables';
import { rechargeType } from '#pay/recharge/rechargeType';
import * as wire from '#pay/warriorReward/messages';
import { itemsOf, onGive } from '../bag/items';
import { ownEvent } from '../events/schedule';
import type { Game } from '../Game';
import { Ladder } from '../pass/ladder';
import { followTasks, levelTiers, payForLevels, taskList, taskStatuses, taskTiers } from '../pass/tasks';
import { GOLD_FOR_MONEY } from '../recharge/payments';
import { need, Refused } from '../refusal';
import { DAY, midnightOf } from '../time';

const WEEKS = 4;
const PRICE = 128;
const EXTRA = { id: 1, awards: itemsOf({ 110401: 10 }) };
const LEVELS = levelTiers(rowsOf<LevelRow>('warriorsReward'));
const { CANNOTGET, CANGET, GOTNORMAL, GOTADVACED } = wire.WARRIORS_REWARRD_BTN_STATE;
const { DAILY_TASK } = wire.WARRIORS_REWARRD_FLAG;

export default function warriorReward(game: Game): void {
  const event = ownEvent(game, {
    days: [1, 7 * WEEKS],
    every: 7 * WEEKS,
    // This uses constants that are declared further down, so it mustn't be called before the whole
    // setup has run.
    tell: () =>
      game.send(wire.M_WARRIORS_INFO, {
        warriorsRewardStatusList: LEVELS.map(({ id }) => ({ rewardId: id, state: stateOf(id) })),
        warriorsDailyTaskList: taskStatuses(tasks[0]),
        warriorsWeeklyTaskList: taskStatuses(tasks[1]),
        meritorious: earned().merit,
        resetTime: midnightOf(game.now()) + DAY,
        weeklyTaskResetTime: week.run?.end,
        advanced: Number(ladder.isAdvanced),
        extraRewardId: EXTRA.id,
      }),
  });
  const week = ownEvent(game, { days: [1, 7], every: 7 });
  // Merit belongs to one run of the event and starts at 0 in the next.
  const earned = event.perRun(() => ({ merit: 0 }));
  // Takes the new total, not the gain.
  const rise = (merit: number) => {
    earned().merit = merit;
    game.send(wire.M_WARRIORS_MERITORIOUS, { meritorious: merit });
  };
  /** The daily and the weekly tasks, by their flag. */
  const tasks = [
    taskList(game, event, taskTiers(rowsOf<PassTaskRow>('warriorsDailyTask')), true),
    taskList(game, week, taskTiers(rowsOf<PassTaskRow>('warriorsWeeklyTask'))),
  ];
  const ladder = new Ladder(game, event, {
    rows: LEVELS,
    points: () => earned().merit,
    type: rechargeType.WARRIORS_SENIOR_AWARD,
    good: { innerId: 1, name: '进阶悬赏令', price: PRICE, gold: PRICE * GOLD_FOR_MONEY },
    extra: EXTRA.awards,
  });
  const stateOf = (id: number) => {
    const isReached = LEVELS.some((level) => level.id === id && level.need <= earned().merit);
    // `claimedOf` picks the entry, so it has to be 0, 1 or 2. Merit matters only at 0: with 120
    // merit, an unclaimed level that needs 100 gives CANGET, while 1 gives GOTNORMAL in any case.
    return [isReached ? CANGET : CANNOTGET, GOTNORMAL, GOTADVACED][ladder.claimedOf(id)];
  };

  // The position in `tasks` is the flag that the client sends and receives, so the order of the
  // two lists mustn't change.
  tasks.forEach((list, flag) => {
    followTasks(game, `warriors ${flag}`, list, flag === DAILY_TASK ? event : week, () =>
      game.send(wire.M_WARRIORS_TASK_UPDATE, { flag, warriorsTaskList: taskStatuses(list) }),
    );
  });
  onGive(game, { tid: MERIT }, ({ count }) => rise(earned().merit + count));
  event.on(wire.C_WARRIORS_TASK_SUBMIT, ({ flag, taskId }) => {
    // A flag without a list is refused before anything is claimed.
    need(tasks[flag.value], Refused.GONE).claim(taskId);
  });
  event.on(wire.C_WARRIORS_TAKE_REWARD, ({ rewardId }) => {
    ladder.claim(rewardId);
    game.send(wire.M_WARRIORS_TAKE_REWARD, { rewardId, state: stateOf(rewardId) });
  });
  // `payForLevels` gets the present merit, and its result becomes the new total.
  event.on(wire.C_WARRIORS_BUY_LEVEL, ({ count }) => rise(payForLevels(game, LEVELS, earned().merit, count.value)));
}
