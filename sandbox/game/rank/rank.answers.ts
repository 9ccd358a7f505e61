/*
 * Runs the player's military rank: tasks to claim before a promotion, a daily salary, and
 * attribute bonuses for the heroes. The level itself is a field of the player, while the claims,
 * the salary flag and the last task list that was sent are kept in the game's state. Each command
 * handler makes its checks with `need` before it changes anything, so a refused command leaves the
 * state as it was. Task progress isn't stored but computed from the player, the campaign and the
 * counted deeds whenever it is needed.
 */
import { RankTask } from '#content/features/rank/RankTask';
import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import { MoneyId } from '#core/money/MoneyId';
import {
  AttributeAdditionVo,
  C_MILITARY_RANK_TAKE_AWARD,
  C_MILITARY_RANK_UP,
  C_MILITARY_TASK_DRAW,
  M_MILITARY_RANK_AWARD,
  M_MILITARY_RANK_CFG,
  M_MILITARY_TASK_LIST,
  M_MILITARY_TASK_UPDATE,
  MilitaryRankCfgVo,
  MilitaryTaskMsgVo,
  MilitaryTaskType,
  SalaryVo,
} from '#player/rank/messages';
import type { MilitaryRankRow, RankTaskRow } from '#player/rank/rankRecords';
import { addItems } from '../bag/items';
import { Campaign } from '../campaign/Campaign';
import { countDeeds, reportDeed } from '../deeds';
import type { Game } from '../Game';
import { GmMistake } from '../GmCommands';
import { addHeroShare } from '../hero/attributes';
import { tellHeroes } from '../hero/owning';
import { changePlayer } from '../player';
import { make } from '../records';
import { need, Refused } from '../refusal';

declare module '../deeds' {
  interface DeedKinds {
    promotion: 'promotions, of the new rank';
    takeSalary: 'daily salaries that were taken';
  }
}

const RANKS = rowsOf<MilitaryRankRow>('militaryRank');

/**
 * Grows linearly with the rank: rank 3 gets 30 gold, 6000 copper and 3000 food.
 */
const salaryOf = (rank: number) => [
  { tid: MoneyId.GOLD_COIN, count: 10 * rank },
  { tid: MoneyId.COPPER_COIN, count: 2000 * rank },
  { tid: MoneyId.FOOD, count: 1000 * rank },
];
const bonusesOf = (rank: number) => [
  { type: AttType.GONG_JI, value: 20 * rank },
  { type: AttType.FANG_YU, value: 10 * rank },
  { type: AttType.DAI_BING_SHU, value: 100 * rank },
];

class Rank {
  /**
   * Holds task types, not row ids, and only those of the current rank. Two tasks of one rank
   * therefore must not share a type, or the claims could never add up to a promotion.
   */
  readonly claimed = new Set<number>();
  hasSalary = false;
  /** The tasks as the client knows them. */
  told = '';
}

const state = (game: Game) => game.state(Rank);
const level = (game: Game) => game.player.militaryLvl.value;
/**
 * A level without a row, or a row without tasks, gives an empty list. Such a rank asks nothing for
 * the next promotion.
 */
const tasks = (game: Game) => Object.values(RANKS[level(game)]?.military_task ?? {});

/**
 * Reads the current value for each kind of task. `progressOf` calls the entry without a check, so
 * a type that occurs in the table needs one here.
 */
const counts: Readonly<Record<number, (game: Game) => number>> = {
  [RankTask.CITY_LEVEL]: (game) => game.player.mainCityLv.value,
  [RankTask.CITIES]: (game) => game.state(Campaign).taken.size,
  [RankTask.POWER]: (game) => game.player.fight,
  [RankTask.NATION]: (game) => game.player.camp.value,
  [RankTask.SUMMONS]: (game) => countDeeds(game, 'summon'),
};

function progressOf(game: Game, { type, value }: RankTaskRow) {
  const isClaimed = state(game).claimed.has(type);
  // A claimed task stays full even if the value behind it falls later. Otherwise the count is
  // capped: with a goal of 5, a count of 7 is told as 5 and can be received, a count of 3 is told
  // as 3 and is incomplete.
  const taskCount = isClaimed ? value : Math.min(value, counts[type](game));
  const unclaimed = taskCount < value ? MilitaryTaskType.INCOMPLETE : MilitaryTaskType.CANRECEIVE;
  return { taskType: type, taskCount, taskStatus: isClaimed ? MilitaryTaskType.HASGOT : unclaimed };
}

function tellTasks(game: Game, Message: typeof M_MILITARY_TASK_LIST | typeof M_MILITARY_TASK_UPDATE): void {
  const list = tasks(game).map((task) => progressOf(game, task));
  const now = JSON.stringify(list);
  // An update is skipped if the client already has exactly this list, because it is tried on every
  // change of the game. The full list is sent regardless.
  if (Message === M_MILITARY_TASK_UPDATE && now === state(game).told) return;
  state(game).told = now;
  game.send(Message, { taskList: list.map((entry) => make(MilitaryTaskMsgVo, entry)) });
}

function setSalaryTaken(game: Game, isTaken: boolean): void {
  state(game).hasSalary = isTaken;
  game.send(M_MILITARY_RANK_AWARD, { state: Number(isTaken) });
}

function appoint(game: Game, militaryLvl: number): void {
  // Claims are known by type alone, so a task of the new rank with the same type would look
  // claimed if the old ones stayed.
  state(game).claimed.clear();
  changePlayer(game, { militaryLvl });
  tellTasks(game, M_MILITARY_TASK_LIST);
  // The heroes' bonuses depend on the level, so the client needs their new values too.
  tellHeroes(game);
}

function greet(game: Game): void {
  const militaryRankCfgArr = Object.keys(RANKS)
    .map(Number)
    .map((lvl) =>
      make(MilitaryRankCfgVo, {
        militaryRankLvl: lvl,
        needList: [],
        salaryArr: salaryOf(lvl).map(({ tid, count }) => make(SalaryVo, { propTid: tid, propCount: count })),
        attributeAdditionArr: bonusesOf(lvl).map(({ type, value }) =>
          make(AttributeAdditionVo, { key: type, attribute: value }),
        ),
      }),
    );
  game.send(M_MILITARY_RANK_CFG, { militaryRankCfgArr });
  // Sends the flag again without changing it.
  setSalaryTaken(game, state(game).hasSalary);
  tellTasks(game, M_MILITARY_TASK_LIST);
}

function answerTaskDraw(game: Game, { type }: C_MILITARY_TASK_DRAW): void {
  const task = need(
    tasks(game).find((row) => row.type === type.value),
    Refused.GONE,
  );
  need(!state(game).claimed.has(task.type), Refused.CLAIMED);
  need(progressOf(game, task).taskStatus === MilitaryTaskType.CANRECEIVE, Refused.NOT_MET);
  // Must come before the update is built, which then shows the task as HASGOT.
  state(game).claimed.add(task.type);
  addItems(game, [{ tid: task.award_id, count: task.award_num }]);
  tellTasks(game, M_MILITARY_TASK_UPDATE);
}

function answerRankUp(game: Game): void {
  need(RANKS[level(game) + 1], Refused.AT_TOP);
  // Only tasks of this rank get into `claimed`, so equal numbers mean that all of them were
  // claimed.
  need(state(game).claimed.size === tasks(game).length, Refused.NOT_MET);
  appoint(game, level(game) + 1);
  // The level is read again after the appointment, so the deed carries the new rank.
  reportDeed(game, 'promotion', { of: level(game) });
}

function answerRankTakeAward(game: Game): void {
  need(!state(game).hasSalary, Refused.CLAIMED);
  // Paid by the rank held at this moment. A promotion doesn't reset the flag, so whoever took the
  // salary before it gets the higher one only after the next new day.
  addItems(game, salaryOf(level(game)));
  setSalaryTaken(game, true);
  reportDeed(game, 'takeSalary');
}

export default function rank(game: Game): void {
  // Everybody has the first rank, so the heroes' own values include its bonuses.
  addHeroShare(game, () => (level(game) > 1 ? bonusesOf(level(game) - 1) : []));
  game.onChange(() => tellTasks(game, M_MILITARY_TASK_UPDATE));
  game.onNewDay(() => setSalaryTaken(game, false));
  game.onEnter(() => greet(game));

  game.on(C_MILITARY_TASK_DRAW, (command) => answerTaskDraw(game, command));
  game.on(C_MILITARY_RANK_UP, () => answerRankUp(game));
  game.on(C_MILITARY_RANK_TAKE_AWARD, () => answerRankTakeAward(game));

  // Can lower the rank as well as raise it. It asks for no tasks and reports no promotion.
  game.onGm({ module: '角色', desc: '设置爵位', cmd: 'set rank 等级', example: 'set rank 5' }, (militaryLvl) => {
    if (!RANKS[militaryLvl]) throw new GmMistake('没有这个爵位');
    appoint(game, militaryLvl);
  });
}
