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
  readonly claimed = new Set<number>();
  hasSalary = false;
  /** The tasks as the client knows them. */
  told = '';
}

export default function rank(game: Game): void {
  const state = () => game.state(Rank);
  const level = () => game.player.militaryLvl.value;
  const tasks = () => Object.values(RANKS[level()]?.military_task ?? {});
  const counts: Readonly<Record<number, () => number>> = {
    [RankTask.CITY_LEVEL]: () => game.player.mainCityLv.value,
    [RankTask.CITIES]: () => game.state(Campaign).taken.size,
    [RankTask.POWER]: () => game.player.fight,
    [RankTask.NATION]: () => game.player.camp.value,
    [RankTask.SUMMONS]: () => countDeeds(game, 'summon'),
  };

  function progressOf({ type, value }: RankTaskRow) {
    const isClaimed = state().claimed.has(type);
    const taskCount = isClaimed ? value : Math.min(value, counts[type]());
    const unclaimed = taskCount < value ? MilitaryTaskType.INCOMPLETE : MilitaryTaskType.CANRECEIVE;
    return { taskType: type, taskCount, taskStatus: isClaimed ? MilitaryTaskType.HASGOT : unclaimed };
  }

  function tellTasks(Message: typeof M_MILITARY_TASK_LIST | typeof M_MILITARY_TASK_UPDATE): void {
    const list = tasks().map(progressOf);
    const now = JSON.stringify(list);
    if (Message === M_MILITARY_TASK_UPDATE && now === state().told) return;
    state().told = now;
    game.send(Message, { taskList: list.map((entry) => make(MilitaryTaskMsgVo, entry)) });
  }

  function setSalaryTaken(isTaken: boolean): void {
    state().hasSalary = isTaken;
    game.send(M_MILITARY_RANK_AWARD, { state: Number(isTaken) });
  }

  function appoint(militaryLvl: number): void {
    state().claimed.clear();
    changePlayer(game, { militaryLvl });
    tellTasks(M_MILITARY_TASK_LIST);
    tellHeroes(game);
  }

  // Everybody has the first rank, so the heroes' own values include its bonuses.
  addHeroShare(game, () => (level() > 1 ? bonusesOf(level() - 1) : []));
  game.onChange(() => tellTasks(M_MILITARY_TASK_UPDATE));
  game.onNewDay(() => setSalaryTaken(false));
  game.onEnter(() => {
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
    setSalaryTaken(state().hasSalary);
    tellTasks(M_MILITARY_TASK_LIST);
  });

  game.on(C_MILITARY_TASK_DRAW, ({ type }) => {
    const task = need(
      tasks().find((row) => row.type === type.value),
      Refused.GONE,
    );
    need(!state().claimed.has(task.type), Refused.CLAIMED);
    need(progressOf(task).taskStatus === MilitaryTaskType.CANRECEIVE, Refused.NOT_MET);
    state().claimed.add(task.type);
    addItems(game, [{ tid: task.award_id, count: task.award_num }]);
    tellTasks(M_MILITARY_TASK_UPDATE);
  });

  game.on(C_MILITARY_RANK_UP, () => {
    need(RANKS[level() + 1], Refused.AT_TOP);
    need(state().claimed.size === tasks().length, Refused.NOT_MET);
    appoint(level() + 1);
    reportDeed(game, 'promotion', { of: level() });
  });

  game.on(C_MILITARY_RANK_TAKE_AWARD, () => {
    need(!state().hasSalary, Refused.CLAIMED);
    addItems(game, salaryOf(level()));
    setSalaryTaken(true);
    reportDeed(game, 'takeSalary');
  });

  game.onGm({ module: '角色', desc: '设置爵位', cmd: 'set rank 等级', example: 'set rank 5' }, (militaryLvl) => {
    if (!RANKS[militaryLvl]) throw new GmMistake('没有这个爵位');
    appoint(militaryLvl);
  });
}
