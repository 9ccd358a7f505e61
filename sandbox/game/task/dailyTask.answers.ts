/*
 * Tracks tasks that start over each day, pays for finished ones, and opens boxes for the liveness
 * they bring. Task counts come from the deeds since midnight, and liveness from the set of claimed
 * tasks, so clearing the sets on a new day is enough to reset the player's claims. The full list
 * is sent on entry and on a new day; between them the change hook sends only counts that moved.
 */
import type { DailyBoxRow, DailyTaskRow } from '#content/features/task/goals';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import {
  C_DAY_TASK_COMPLETE_REWARD,
  C_DAY_TASK_SUBMIT,
  M_DAY_TASK_COMPLETE_REWARD,
  M_DAY_TASK_INFO,
  M_DAY_TASK_SUBMIT,
  M_DAY_TASK_UPDATE,
} from '#guide/task/messages';
import { addItems } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { midnightOf } from '../time';
import { progressOf, Told } from './goals';

declare module '../deeds' {
  interface DeedKinds {
    dailyTask: 'daily tasks that were claimed, of their id';
    liveness: 'points that daily tasks have given';
  }
}

const TASKS = rowsOf<DailyTaskRow>('dailyTask');
const IDS = Object.keys(TASKS).map(Number);
const BOXES = rowsOf<DailyBoxRow>('dailyBox');

class DailyTasks {
  readonly claimed = new Set<number>();
  /** The boxes that were opened, by the liveness that they ask for. */
  readonly opened = new Set<number>();
  readonly told = new Told();

  /**
   * Derived from the claims, so it rises with each claim and falls to 0 when they are cleared.
   */
  get liveness(): number {
    return sum(this.claimed, (id) => TASKS[id]!.liveness);
  }
}

export default function dailyTask(game: Game): void {
  const state = () => game.state(DailyTasks);
  const countOf = (id: number) => progressOf(game, TASKS[id]!.goal, midnightOf(game.now()));

  function tellAll(): void {
    const { claimed, opened, told } = state();
    const taskList = IDS.map((id) => {
      const row = TASKS[id]!;
      // The answer is dropped on purpose: the call records the count as told, so the change hook
      // does not send it again.
      told.isNews(id, countOf(id));
      return {
        id,
        icon: row.icon,
        des: row.des,
        count: countOf(id),
        maxCount: row.goal.count,
        rewardValue: row.liveness,
        jumpId: row.jump,
        paramId: Number(row.params),
        mainCityExp: row.exp,
        rewardSilverCoin: row.copper,
        rewardStatus: Number(claimed.has(id)),
        weakGuideId: row.mark,
        funId: row.needs,
      };
    });
    const rewardList = Object.entries(BOXES).map(([key, box]) => ({
      liveness: Number(key),
      hasGet: Number(opened.has(Number(key))),
      rewardList: box?.rewards,
    }));
    game.send(M_DAY_TASK_INFO, { taskList, rewardList });
  }

  game.onEnter(tellAll);
  game.onChange(() => {
    for (const id of IDS) {
      const count = countOf(id);
      if (state().told.isNews(id, count)) game.send(M_DAY_TASK_UPDATE, { id, count });
    }
  });
  // Both sets are cleared before the list is built, or it would still show yesterday's claims.
  game.onNewDay(() => {
    state().claimed.clear();
    state().opened.clear();
    tellAll();
  });

  game.on(C_DAY_TASK_COMPLETE_REWARD, ({ id }) => {
    const row = need(TASKS[id], Refused.GONE);
    need(!state().claimed.has(id), Refused.CLAIMED);
    // The test is for equality, so a claim depends on progressOf not counting past the goal.
    need(countOf(id) === row.goal.count, Refused.NOT_MET);
    state().claimed.add(id);
    game.send(M_DAY_TASK_COMPLETE_REWARD, { id });
    addItems(game, [
      { tid: MoneyId.COPPER_COIN, count: row.copper },
      { tid: MoneyId.MAINCITY_EXP, count: row.exp },
    ]);
    reportDeed(game, 'dailyTask', { of: id });
    // Reported apart from the task itself, so that goals can count points as well as tasks.
    reportDeed(game, 'liveness', { count: row.liveness });
  });

  game.on(C_DAY_TASK_SUBMIT, ({ liveness }) => {
    const box = need(BOXES[liveness], Refused.GONE);
    need(!state().opened.has(liveness), Refused.CLAIMED);
    // The box's key is its threshold, and opening it uses nothing up: with 60 points the boxes at
    // 20 and at 60 could both be opened.
    need(state().liveness >= liveness, Refused.NOT_MET);
    state().opened.add(liveness);
    addItems(game, box.rewards);
    game.send(M_DAY_TASK_SUBMIT, { result: 0, liveness });
  });
}
