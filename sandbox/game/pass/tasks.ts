// What the stand-in does for every pass whose points are earned by tasks.
import type { PassTaskRow } from '#content/features/pass/rows';
import type { Goal } from '#content/features/task/goals';
import { MoneyId } from '#core/money/MoneyId';
import { amountsOf } from '#items/prop/amounts';
import type { LevelRow } from '#pay/pass/ladderTables';
import { charge } from '../bag/items';
import type { Event } from '../events/Event';
import { type Tier, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { progressOf, Told } from '../task/goals';
import { midnightOf } from '../time';
import type { LadderRow } from './ladder';

const PARAM_PRICE = 7731100;

export interface TaskTier extends Tier {
  readonly goal: Goal;
}

interface LevelTier extends LadderRow {
  readonly cycle: number;
}

type Table<Row> = Readonly<Record<string, Row | undefined>>;

const tiersOf = <Row, Made>(table: Table<Row>, make: (row: Row, id: number) => Made): Made[] =>
  Object.entries(table).flatMap(([id, row]) => (row ? make(row, Number(id)) : []));

export const taskTiers = (table: Table<PassTaskRow>): TaskTier[] =>
  tiersOf(table, ({ count, award, goal }, id) => ({ id, need: count, awards: amountsOf(award), goal }));

export const levelTiers = (table: Table<LevelRow>): LevelTier[] =>
  tiersOf(table, ({ cycle, need_points, award, senior_award }, id) => ({
    id,
    cycle,
    need: need_points,
    awards: amountsOf(award),
    seniorAwards: amountsOf(senior_award),
  }));

/** Tasks that begin anew with each run of the event, or each day. */
export function taskList(game: Game, event: Event, rows: readonly TaskTier[], daily = false): Tiers<TaskTier> {
  const since = () => (daily ? midnightOf(game.now()) : (event.run?.start ?? game.now()));
  return new Tiers(game, event, { rows, daily, progress: ({ goal }) => progressOf(game, goal, since()) });
}

/** The player's progress with each task, as the passes' messages list it. */
export const taskStatuses = (tasks: Tiers<TaskTier>) =>
  tasks.list().map(({ id, need, state, progress }) => ({ taskId: id, count: progress, targetCount: need, state }));

class ToldTasks {
  readonly told = new Told();
}

/** Sends a list of tasks again whenever something in it has changed. */
export function followTasks(game: Game, name: string, tasks: Tiers<TaskTier>, event: Event, tell: () => void): void {
  game.onChange(() => {
    if (!event.run) return;
    const now = tasks.list().map(({ state, progress }) => `${state} ${progress}`);
    if (game.state(ToldTasks).told.isNews(name, now.join())) tell();
  });
}

/** Takes the gold for this many levels, and returns the points that reach the last of them. */
export function payForLevels(game: Game, levels: readonly Tier[], points: number, count: number): number {
  const reached = levels.filter((level) => level.need <= points).length;
  const last = need(count > 0 && levels[reached + count - 1], Refused.NOT_MET);
  charge(game, [{ tid: MoneyId.GOLD_COIN, count: count * parameter(PARAM_PRICE) }]);
  return last.need;
}
