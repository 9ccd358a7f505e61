/*
 * Sets seven days of tasks, two pages a day, and gives boxes for the number of tasks done. One
 * Tiers keeps the claims of the tasks and measures them by `reached`; a second keeps those of the
 * boxes, and its progress is `done`, a count taken from the first. The whole state goes out
 * through `tell`, while the change handler sends just the tasks whose record has changed.
 */
import {
  C_ACTIVITY_KING_ROAD_GET,
  C_ACTIVITY_KING_ROAD_GET_BOX,
  M_ACTIVITY_KING_ROAD_CFG,
  M_ACTIVITY_KING_ROAD_GET,
  M_ACTIVITY_KING_ROAD_GET_BOX,
  M_ACTIVITY_KING_ROAD_INFO,
  M_ACTIVITY_KING_ROAD_UPDATE,
} from '#activity/monarchRoad/messages';
import { ERRANDS as Do, type Errand } from '#content/features/task/goals';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { HandlerType } from '#core/const/HandlerType';
import { MoneyId } from '#core/money/MoneyId';
import { ladderOf } from '../arena/Arena';
import { hallEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import { need, Refused } from '../refusal';
import { progressOf, Told } from '../task/goals';

const DAYS = 7;
/** The type of a task that asks for a place in the arena. The others all count something. */
const PLACE_TASK = 13;
const COUNTED = 1;

/** Links have no parameters here, so some tasks lead to the window itself instead of its building. */
const research = (count: number) => ({ ...Do.research(count), jump: HandlerType.OPEN_SCIENCE });
const offer = (count: number) => ({ ...Do.offer(count), jump: HandlerType.OPEN_ALTAR });
/**
 * Less is better here, unlike in the counted goals: `count` is the worst place that still passes.
 */
const arena = (place: number): Errand => ({
  jump: HandlerType.OPEN_ARENA_ENTRANCE,
  params: '',
  mark: 0,
  des: `竞技场排名进入前${place}名`,
  goal: { kind: 'arenaPlace', count: place },
});

/** Two pages a day. */
const ROAD: readonly (readonly [title: string, ...Errand[]])[] = [
  ['初入乱世', Do.login(1), Do.win(2), Do.claimIncome(1)],
  ['招贤纳士', Do.summon(1), Do.raiseHeroes(3), Do.ownHeroes(5)],
  ['治国安民', Do.affair(3), research(1), offer(1)],
  ['开疆拓土', Do.win(5), Do.takeCities(10), Do.beatMonsters(2)],
  ['厉兵秣马', Do.strengthen(5), Do.raiseHeroes(8), Do.heroLevel(20)],
  ['比武争锋', arena(100), Do.win(8), Do.power(50_000)],
  ['广纳群英', Do.summon(10), Do.ownHeroes(10), Do.raiseHeroes(15)],
  ['仓廪丰实', Do.gather(3), Do.claimIncome(4), Do.affair(10)],
  ['剿匪安境', Do.beatMonsters(6), Do.win(12), Do.gather(5)],
  ['百家争鸣', research(3), offer(4), Do.affair(15)],
  ['兵精将勇', Do.strengthen(15), Do.heroLevel(40), Do.raiseHeroes(25)],
  ['群雄逐鹿', arena(50), Do.win(18), Do.beatMonsters(10)],
  ['一统山河', Do.takeCities(30), Do.win(25), Do.power(200_000)],
  ['君临天下', Do.summon(30), Do.cityLevel(20), arena(20)],
];
const PRIZES = [110052, 111101, 110401, 110053, 111103, 110511, 110054];

const TASKS = ROAD.flatMap(([title, ...errands], page) =>
  errands.map((errand, at) => {
    // `page` runs from 0 over the whole road, so pages 0 and 1 fall on day 1 and pages 12 and 13
    // on day 7. In the id the tens tell the two pages of a day apart: the third errand of page 5
    // is on day 3 and gets 300 + 10 + 2 = 312.
    const day = Math.floor(page / 2) + 1;
    return {
      id: 100 * day + 10 * (page % 2) + at,
      day,
      page: (page % 2) + 1,
      title,
      errand,
      need: errand.goal.count,
      awards: [
        { tid: PRIZES[(page + at) % PRIZES.length], count: 1 + (at % 2) },
        { tid: MoneyId.GOLD_COIN, count: 10 + 5 * day },
        { tid: MoneyId.COPPER_COIN, count: 2000 * day },
      ],
    };
  }),
);

/**
 * The road has 14 pages of three tasks, 42 in all, so the last box, at 40, can be had with two
 * tasks undone. A shorter road would need lower numbers here.
 */
const BOXES = [
  [1, 5, 110053],
  [2, 12, 110054],
  [3, 20, 110055],
  [4, 30, 110056],
  [5, 40, 110057],
].map(([id, tasks, chest]) => ({
  id,
  need: tasks,
  awards: [
    { tid: chest, count: 1 },
    { tid: MoneyId.GOLD_COIN, count: 60 * id },
    { tid: 110401, count: 2 * id },
  ],
}));

/**
 * Remembers the task records already sent, so that changes can be told from repeats.
 */
class Reported {
  readonly told = new Told();
}

export default function monarchRoad(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.MONARCH,
    hall: HallType.CAMPAIGN,
    days: [1, DAYS],
    every: 2 * DAYS,
    sort: 5,
    tell() {
      game.send(M_ACTIVITY_KING_ROAD_CFG, {
        taskAwardList: TASKS.map(({ id, day, page, title, errand, awards }) => ({
          actId: id,
          actStartDate: day,
          actEndDate: DAYS,
          actType: errand.goal.kind === 'arenaPlace' ? PLACE_TASK : COUNTED,
          actCondition: errand.goal.count,
          jumpLink: errand.jump,
          actTitle: title,
          actDescription: errand.des,
          actDailyAward: awards,
          actPage: page,
        })),
        kingBoxCfgList: BOXES.map(({ id, need, awards }) => ({ index: id, canGetDay: 1, boxAward: awards, num: need })),
      });
      tellState();
    },
  });
  // Gives 0 when the player isn't on the ladder, which must not be taken for a place better than
  // the first.
  const place = () => ladderOf(game).find(({ id }) => isPlayer(game, id))?.place ?? 0;
  // Counted goals are given the start of the run to reckon from, while a place is the one held
  // now.
  const reached = ({ goal }: Errand): number =>
    goal.kind === 'arenaPlace' ? place() : progressOf(game, goal, event.run?.start);
  const tasks = new Tiers(game, event, {
    rows: TASKS,
    // Progress is enough when it reaches `need`, but a place is good when it is low, so a place
    // becomes all or nothing. With a need of 50, place 30 gives 50, and place 80 or no place at
    // all gives 0.
    progress: ({ errand, need }): number => {
      const count = reached(errand);
      return errand.goal.kind === 'arenaPlace' ? Number(count > 0 && count <= need) * need : count;
    },
  });
  // Tasks of later days don't count yet, even when they are already met. Whether a task has been
  // claimed makes no difference.
  const done = () => tasks.list().filter(({ day, need, progress }) => day <= event.day && progress >= need).length;
  const boxes = new Tiers(game, event, { rows: BOXES, progress: done });

  // Sends the true place or count, not the progress of the tier: for place 30 the client gets 30
  // and not 50.
  const record = ({ id, errand, state }: ReturnType<typeof tasks.list>[number]) => {
    return { actId: id, reachNumber: reached(errand), AwarState: state };
  };
  const tellState = () =>
    game.send(M_ACTIVITY_KING_ROAD_INFO, {
      getTaskNum: done(),
      maxTaskNum: TASKS.length,
      dailyActState: tasks.list().map(record),
      stageList: [...boxes.taken()],
    });

  game.onChange(() => {
    if (!event.isRunning) return;
    const { told } = game.state(Reported);
    // Each record is compared as text under its task's id, so a task is sent again when its number
    // or its state differs.
    const news = tasks
      .list()
      .map(record)
      .filter(({ actId, ...state }) => told.isNews(actId, JSON.stringify(state)));
    if (news.length)
      game.send(M_ACTIVITY_KING_ROAD_UPDATE, { taskNum: done(), maxTaskNum: TASKS.length, dailActState: news });
  });
  event.on(C_ACTIVITY_KING_ROAD_GET, ({ actId }) => {
    const task = need(TASKS.find(({ id }) => id === actId.value));
    // Checked apart from the claim, since a task can be met before its day has come.
    need(task.day <= event.day, Refused.NOT_MET);
    tasks.claim(task.id);
    // The state is read after the claim, so the reply carries the new one.
    game.send(M_ACTIVITY_KING_ROAD_GET, { id: task.id, state: tasks.stateOf(task) });
  });
  event.on(C_ACTIVITY_KING_ROAD_GET_BOX, ({ id }) => {
    boxes.claim(id.value);
    game.send(M_ACTIVITY_KING_ROAD_GET_BOX, { succ: 0, id });
  });
}
