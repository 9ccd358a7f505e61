/*
 * Runs a board of tasks on which claimed tasks complete lines, and the number of complete lines
 * unlocks stages. Progress comes in through `followTasks`. A claim in `tasks` changes what
 * `finished` returns, and both `lines` and `stages` work out their progress from that. Nothing
 * about lines is stored apart from the awards taken, so the claimed tasks are the single source
 * for it.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { BOARD, isOnLine, placeOf } from '#activity/weaponReward/board';
import {
  C_GODWEAPON_REWARD_GET_LINE_AWARD,
  C_GODWEAPON_REWARD_GET_STAGE_AWARD,
  C_GODWEAPON_REWARD_GET_TASK_AWARD,
  M_GODWEAPON_REWARD_CFG,
  M_GODWEAPON_REWARD_GET_LINE_AWARD,
  M_GODWEAPON_REWARD_GET_STAGE_AWARD,
  M_GODWEAPON_REWARD_GET_TASK_AWARD,
  M_GODWEAPON_REWARD_INFO,
  M_GODWEAPON_REWARD_LINE_UPDATE,
  M_GODWEAPON_REWARD_TASK_UPDATE,
} from '#activity/weaponReward/messages';
import { TEXT_NOT_NOW } from '#activity/weaponReward/texts';
import { ERRANDS, type Errand } from '#content/features/task/goals';
import { HandlerType } from '#core/const/HandlerType';
import { MoneyId } from '#core/money/MoneyId';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { followTasks, taskList } from '../pass/tasks';
import { need } from '../refusal';
import { SWORD_TOMB_ORDER } from '../weaponTreasure/tickets';

/**
 * Sent instead of the real state of a task whose day hasn't come.
 */
const NOT_OPEN = 0;
const { GOD_WEAPON_SBZL: CHIP, GOD_WEAPON_SBFS: STONE, GOD_WEAPON_LSS, GOD_WEAPON_HDS } = MoneyId;
const { OPEN_GOD_WEAPON, OPEN_OPERATE_ACTIVITY } = HandlerType;

const raiseWeapons = (count: number): Errand => ({
  des: `培养神兵${count}次`,
  goal: { kind: 'raiseGodWeapon', count },
  jump: OPEN_GOD_WEAPON,
  params: '',
  mark: 0,
});
const searchTomb = (count: number): Errand => ({
  des: `剑冢寻宝${count}次`,
  goal: { kind: 'draw', of: OPERATE_ACTIVITY_TYPE.GOD_WEAPON_TREASURE, count },
  jump: OPEN_OPERATE_ACTIVITY,
  params: `${OPERATE_ACTIVITY_TYPE.GOD_WEAPON_TREASURE}`,
  mark: 0,
});

const AWARDS = [
  [SWORD_TOMB_ORDER, 1],
  [CHIP, 2],
  [GOD_WEAPON_LSS, 3],
  [110053, 1],
  [STONE, 10],
] as const;

/** Row by row; each day opens the next column. */
const TASKS = [
  ERRANDS.strengthen(3),
  raiseWeapons(2),
  ERRANDS.offer(1),
  ERRANDS.recruit(100),
  ERRANDS.summon(1),
  ERRANDS.affair(2),
  ERRANDS.research(1),
  ERRANDS.upgrade(1),
  searchTomb(1),
  ERRANDS.win(2),
  searchTomb(10),
  raiseWeapons(10),
].map((errand, at) => {
  const { column, row } = placeOf(at + 1);
  // The awards rotate over the board and grow with the column. Column 2 and row 1, both counted
  // from 0, pick entry 3, one 110053. It is paid three times, with 30000 copper coins, and the
  // task opens on day 3.
  const [tid, count] = AWARDS[(row + column) % AWARDS.length];
  return {
    ...errand,
    id: at + 1,
    need: errand.goal.count,
    day: column + 1,
    awards: [
      { tid, count: count * (1 + column) },
      { tid: MoneyId.COPPER_COIN, count: 10_000 * (1 + column) },
    ],
  };
});

/**
 * One line for each row and each column of the board. The ids start at 1, as `isOnLine` is asked
 * with them, and the first `BOARD.rows` entries pay more.
 */
const LINES = Array.from({ length: BOARD.rows + BOARD.columns }, (_, at) => ({
  id: at + 1,
  awards: [
    { tid: CHIP, count: at < BOARD.rows ? 8 : 5 },
    { tid: SWORD_TOMB_ORDER, count: at < BOARD.rows ? 5 : 3 },
    { tid: GOD_WEAPON_LSS, count: 5 },
  ],
}));

/**
 * The number of lines is also the amount of GOD_WEAPON_HDS: the stage for 5 lines gives 15 chips
 * and 5 of those.
 */
const STAGES = [
  [1, 110053, 5],
  [3, 110054, 10],
  [5, 110055, 15],
  [7, 110057, 25],
].map(([lines, chest, chips], at) => ({
  id: at + 1,
  need: lines,
  awards: [
    { tid: chest, count: 1 },
    { tid: CHIP, count: chips },
    { tid: GOD_WEAPON_HDS, count: lines },
  ],
}));

export default function weaponReward(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.GOD_WEAPON_REWARD,
    days: [1, 5],
    every: 28,
    // Like `states`, `finished`, `lines` and `stages`, which it calls, this depends on constants
    // set further down, so it can't run until the setup is through. An empty `params` becomes
    // subpage 0.
    tell: (): void => {
      game.send(M_GODWEAPON_REWARD_CFG, {
        taskCfgList: TASKS.map(({ id, day, need, des, jump, params, mark, awards }) => ({
          taskId: id,
          day,
          gridId: id,
          needCount: need,
          desc: des,
          jump,
          subPage: Number(params),
          guide: mark,
          awards,
        })),
        lineCfgList: LINES,
        stageCfgList: STAGES.map(({ id, need, awards }) => ({ id, lineNum: need, awards })),
      });
      game.send(M_GODWEAPON_REWARD_INFO, {
        taskList: states(),
        finishLineList: finished(),
        gotLineList: [...lines.taken()],
        totalLineNum: finished().length,
        gotStageList: [...stages.taken()],
      });
    },
  });
  const tasks = taskList(game, event, TASKS);
  // Columns stay open once their day has come: on day 2 the tasks of days 1 and 2 are open. An id
  // that isn't on the board is refused.
  const isOpen = (id: number) => need(TASKS.find((task) => task.id === id)).day <= event.day;
  // The progress of a closed task is sent all the same; only its state is hidden.
  const states = () =>
    tasks
      .list()
      .map(({ id, progress, state }) => ({ taskId: id, num: progress, state: isOpen(id) ? state : NOT_OPEN }));
  // A line needs its tasks claimed, not just fulfilled, since `taken` holds what has been claimed.
  const isFinished = (line: number) => TASKS.every(({ id }) => !isOnLine(id, line) || tasks.taken().has(id));
  const finished = () => LINES.map(({ id }) => id).filter(isFinished);
  // A line is either complete or not, so it is a tier that needs 1 and has a progress of 0 or 1.
  const lines = new Tiers(game, event, {
    rows: LINES.map((line) => ({ ...line, need: 1 })),
    progress: ({ id }) => Number(isFinished(id)),
  });
  // Complete lines count here whether or not their own awards have been taken.
  const stages = new Tiers(game, event, { rows: STAGES, progress: () => finished().length });
  const tellTasks = () => game.send(M_GODWEAPON_REWARD_TASK_UPDATE, { taskList: states() });
  followTasks(game, 'weaponReward', tasks, event, tellTasks);

  event.on(C_GODWEAPON_REWARD_GET_TASK_AWARD, ({ taskId: { value: id } }) => {
    // The task list knows nothing of days, so this has to refuse a task that is fulfilled before
    // its column opens.
    need(isOpen(id), TEXT_NOT_NOW);
    game.send(M_GODWEAPON_REWARD_GET_TASK_AWARD, { awards: tasks.claim(id).awards });
    tellTasks();
    // Sent after the claim, because the task just claimed may be the last that a line was waiting
    // for.
    game.send(M_GODWEAPON_REWARD_LINE_UPDATE, { finishLineList: finished(), totalLineNum: finished().length });
  });
  event.on(C_GODWEAPON_REWARD_GET_LINE_AWARD, ({ id: { value: id } }) =>
    game.send(M_GODWEAPON_REWARD_GET_LINE_AWARD, { id, awards: lines.claim(id).awards }),
  );
  // Taking the award of a line or a stage changes neither the tasks nor the lines, so no further
  // update follows.
  event.on(C_GODWEAPON_REWARD_GET_STAGE_AWARD, ({ id: { value: id } }) =>
    game.send(M_GODWEAPON_REWARD_GET_STAGE_AWARD, { id, awards: stages.claim(id).awards }),
  );
}
