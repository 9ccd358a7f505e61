// The tables of passes: levels, tasks and the extra items of the advanced pass.

import { registerTable } from '#core/config/tables';
import type { TaskWay } from '#guide/task/goToTask';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { PassGoal } from '../overlordPass/PassTrack';
import type { Level } from './LadderManager';
import type { TableLadderManager } from './TableLadderManager';

/**
 * A task of a ladder pass, with the way that leads the player to where the task can be done.
 */
export interface LadderTask extends PassGoal {
  readonly way: TaskWay;
}

export interface CycleLevel extends Level {
  readonly cycle: number;
}

export interface LevelRow {
  readonly cycle: number;
  readonly need_points: number;
  readonly award: readonly AmountCell[];
  readonly senior_award: readonly AmountCell[];
}

export interface TaskRow {
  readonly count: number;
  readonly des: string;
  readonly funID: number;
  readonly client_str: string;
  readonly weak_guide: number;
  readonly award: readonly AmountCell[];
}

type Table<Row> = Readonly<Record<string, Row>>;

/**
 * The row's key in the table becomes the numeric id. Whole-number keys come out in ascending order
 * whatever their order in the table. Levels of every cycle share this one list, so readers must
 * filter by `cycle`.
 */
const levelsOf = (table: Table<LevelRow>): CycleLevel[] =>
  Object.entries(table).map(([id, row]) => ({
    id: Number(id),
    cycle: row.cycle,
    need: row.need_points,
    awardList: amountsOf(row.award),
    seniorAwardList: amountsOf(row.senior_award),
  }));

/**
 * `wayOf` is declared further down, which works because it is looked up only when a table is
 * converted. A `client_str` of `12` gives the params [12], an empty one gives none.
 */
const tasksOf = (table: Table<TaskRow>): LadderTask[] =>
  Object.entries(table).map(([id, row]) => ({
    id: Number(id),
    desc: row.des,
    needCount: row.count,
    awardList: amountsOf(row.award),
    way: wayOf(row.funID, row.client_str, row.weak_guide),
  }));

/** A jump as tables and messages describe it, with at most one parameter. */
export const wayOf = (funId: number, param: string | number, weakGuideId: number): TaskWay => ({
  funId,
  params: param ? [Number(param)] : [],
  weakGuideId,
});

/** Registers the tables of a pass. `tasks` are sorted like the tabs. */
export function registerLadder(
  pass: () => TableLadderManager,
  names: { levels: string; tasks: readonly string[]; extras: string },
): void {
  // The manager is fetched inside the callback, so registering doesn't need it yet.
  registerTable(names.levels, (table: Table<LevelRow>) => {
    pass().levelTable = levelsOf(table);
  });
  // Keys are turned into numbers, so a lookup with the id as text finds nothing.
  registerTable(names.extras, (table: Table<{ award: readonly AmountCell[] }>) => {
    pass().extras = new Map(Object.entries(table).map(([id, { award }]) => [Number(id), amountsOf(award)]));
  });
  // The position of a name becomes the index in `taskTables`, so reordering the names moves tasks
  // to another tab.
  names.tasks.forEach((name, list) => {
    registerTable(name, (table: Table<TaskRow>) => {
      pass().taskTables[list] = tasksOf(table);
    });
  });
}
