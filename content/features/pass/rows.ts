// The tables of passes with tasks; the stand-in reads from them what each task counts.
import type { LevelRow, TaskRow } from '#pay/pass/ladderTables';
import type { Errand, Goal } from '../task/goals';

/**
 * Adds the goal to the row, so that what a task counts stays next to the text that describes it.
 */
export interface PassTaskRow extends TaskRow {
  readonly goal: Goal;
}

type Awards = readonly { readonly tid: number; readonly num: number }[];

const COPPER = 100004;
const GOLD = 100002;
const STAR = 110001;
const FREE = [111103, 110032, 110401, 111102, 110033];
const CHESTS = [110052, 110053, 110054, 110055, 110057];
/**
 * Points asked for per level: level 7 needs 700, whatever the cycle.
 */
const STEP = 100;

/** Each task pays points, which are an item too. */
export const taskRows = (points: { tid: number; num: number }, errands: readonly Errand[]) =>
  Object.fromEntries(
    errands.map(({ des, goal, jump, params, mark }, at): [number, PassTaskRow] => [
      at + 1,
      {
        count: goal.count,
        des,
        goal,
        funID: jump,
        client_str: params,
        weak_guide: mark,
        award: [points, { tid: COPPER, num: 5000 }, { tid: FREE[at % FREE.length], num: 1 }],
      },
    ]),
  );

/** Every fifth level is worth more. */
function awardsOf(level: number, cycle: number): Pick<LevelRow, 'award' | 'senior_award'> {
  // The chest improves every sixth level: level 5 gives the first, level 6 the second, and from
  // level 24 on it stays at the last.
  const chest = CHESTS[Math.min(CHESTS.length - 1, Math.floor(level / 6))];
  // Adding the cycle moves the choice on by one each time round. Level 5 of cycle 1 gives 20,000
  // copper and three of FREE[1].
  const free: Awards = [
    { tid: COPPER, num: 10_000 + 2000 * level },
    { tid: FREE[(level + cycle) % FREE.length], num: level % 5 ? 1 : 3 },
  ];
  // Level 10, for example, gives 200 gold, 4 stars and two chests 110053.
  const senior: Awards = [
    { tid: GOLD, num: level % 5 ? 50 : 200 },
    { tid: STAR, num: 2 + Math.floor(level / 5) },
    { tid: chest, num: level % 5 ? 1 : 2 },
  ];
  return { award: free, senior_award: senior };
}

/**
 * Ids run on through the cycles while levels start again. With 30 levels and 2 cycles, id 31 is
 * level 1 of cycle 2 and needs 100 points.
 */
export const levelRows = (count: number, cycles = 1) =>
  Object.fromEntries(
    Array.from({ length: count * cycles }, (_, at): [number, LevelRow] => {
      const cycle = Math.floor(at / count) + 1;
      const level = (at % count) + 1;
      return [at + 1, { cycle, need_points: STEP * level, ...awardsOf(level, cycle) }];
    }),
  );
