/*
 * Runs a recurring event in which the player is dealt a poker hand, may buy more cards and trades
 * the hand for a prize. The hand and the number of hands dealt belong to one run of the event, the
 * free hand to one day. Starting needs an empty table; adding and finishing need cards on it.
 * Hands dealt advance the stages, while errands done since the run's start advance the tasks, and
 * both pay out items that buy further hands or cards.
 */
import * as wire from '#activity/cardGame/messages';
import { TEXT_FULL } from '#activity/cardGame/texts';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { ERRANDS as Do, type Errand } from '#content/features/task/goals';
import { MoneyId } from '#core/money/MoneyId';
import { charge } from '../bag/items';
import { Draws, type Prize } from '../events/draws';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { need } from '../refusal';
import { progressOf, Told } from '../task/goals';
import { type Card, DECK, levelOf } from './poker';

const FIRST_HAND = 5;
const MOST_CARDS = 10;
const FREE_HANDS = 1;
const START = { tid: 110580, count: 1 };
const ADD = { tid: 110581, count: 1 };

/**
 * Each row holds the id, the hands needed in total and the chest. Stage 3 needs 15 hands and gives
 * its chest, 6 of `ADD` and 90 gold coins.
 */
const STAGES = [
  [1, 3, 110052],
  [2, 8, 110053],
  [3, 15, 110054],
  [4, 25, 110055],
  [5, 40, 110057],
].map(([id, hands, chest]) => ({
  id,
  need: hands,
  awards: [
    { tid: chest, count: 1 },
    { tid: ADD.tid, count: 2 * id },
    { tid: MoneyId.GOLD_COIN, count: 30 * id },
  ],
}));

/**
 * Each row holds the errand and how many of `START` and `ADD` it pays. The id comes from the
 * position, so a row put in between would shift the ids of all tasks after it.
 */
const TASKS = (
  [
    [Do.login(1), 1, 1],
    [Do.win(3), 1, 2],
    [Do.summon(5), 2, 2],
    [Do.raiseHeroes(5), 1, 2],
    [Do.affair(5), 1, 1],
    [Do.recruit(1000), 1, 2],
    [Do.beatMonsters(5), 2, 3],
    [Do.research(1), 1, 3],
  ] satisfies [Errand, number, number][]
).map(([errand, hands, cards], at) => ({
  id: at + 1,
  need: errand.goal.count,
  errand,
  awards: [
    { tid: START.tid, count: hands },
    { tid: ADD.tid, count: cards },
    { tid: MoneyId.COPPER_COIN, count: 5000 },
  ],
}));

/** The values and suits of an example, and what such a hand wins, with weights that add up to a hundred. */
const LEVELS: readonly [
  name: string,
  desc: string,
  values: string,
  suits: string,
  ...prizes: [number, number, number][],
][] = [
  ['散牌', '五张互不相干', '14,11,9,6,3', '1,2,3,4,1', [MoneyId.COPPER_COIN, 5000, 60], [110052, 1, 40]],
  ['对子', '两张点数相同', '13,13,10,7,4', '1,2,3,4,1', [MoneyId.COPPER_COIN, 10000, 60], [110052, 2, 40]],
  ['两对', '两个对子', '12,12,8,8,5', '2,3,1,4,2', [110052, 3, 60], [111103, 1, 40]],
  [
    '三条',
    '三张点数相同',
    '11,11,11,9,2',
    '1,2,3,4,1',
    [111103, 2, 40],
    [110053, 1, 30],
    [ADD.tid, 2, 20],
    [110052, 1, 10],
  ],
  ['顺子', '五张点数相连', '10,9,8,7,6', '4,1,2,3,1', [111103, 3, 50], [110053, 2, 30], [ADD.tid, 3, 20]],
  ['同花', '五张花色相同', '14,12,9,6,4', '3,3,3,3,3', [110053, 3, 50], [110054, 1, 30], [START.tid, 2, 20]],
  ['葫芦', '三条带一对', '13,13,13,6,6', '1,2,4,2,3', [110053, 4, 50], [110054, 1, 30], [110511, 2, 20]],
  ['四条', '四张点数相同', '14,14,14,14,8', '1,2,3,4,2', [110054, 3, 50], [110055, 1, 30], [110511, 4, 20]],
  ['同花顺', '花色相同且点数相连', '9,8,7,6,5', '2,2,2,2,2', [110055, 3, 60], [110057, 1, 40]],
  ['皇家同花顺', '同花色的十到A', '14,13,12,11,10', '1,1,1,1,1', [110057, 2, 80], [142010, 1, 20]],
];
/**
 * The level is the position in `LEVELS` plus one, so the rows there have to stand in the order of
 * the levels that `levelOf` returns.
 */
const PRIZES: readonly (Prize & { readonly level: number })[] = LEVELS.flatMap(([, , , , ...prizes], at) =>
  prizes.map(([tid, count, weight], index) => {
    // The second prize of level 3 gets the id 10 * 3 + 1 = 31. The ids stay unique as long as no
    // level has more than ten prizes.
    return { id: 10 * (at + 1) + index, level: at + 1, awards: [{ tid, count }], weight };
  }),
);

export default function cardGame(game: Game): void {
  const type = OPERATE_ACTIVITY_TYPE.CARD_GAME;
  const event = operateEvent(game, {
    type,
    days: [1, 7],
    every: 14,
    tell: (): void => {
      game.send(wire.M_AA_CARDGAME_CFG, {
        taskList: TASKS.map(({ id, need, errand: { des, jump, params }, awards }) => {
          return { taskId: id, needCount: need, desc: des, jump, subPage: Number(params), awardList: awards };
        }),
        stageList: STAGES.map(({ id, need, awards }) => ({ id, needNum: need, awardList: awards })),
        lvlNameList: LEVELS.map(([name, desc, desc1, desc2], at) => ({ lvl: at + 1, name, desc, desc1, desc2 })),
        awardCfgList: PRIZES.map(({ level, awards: [award], weight }) => ({ lvl: level, award, showWeight: weight })),
        startCostTid: START.tid,
        startCostNum: START.count,
        addCostTid: ADD.tid,
        addCostNum: ADD.count,
        freeNum: FREE_HANDS,
      });
      tellState();
    },
  });
  // `dealt` counts hands, not cards. An empty `hand` means that no game is open, and the handlers
  // below rely on that.
  const table = event.perRun(() => ({ hand: [] as Card[], dealt: 0, told: new Told() }));
  const today = event.perDay(() => ({ free: FREE_HANDS }));
  const stages = new Tiers(game, event, { rows: STAGES, progress: (): number => table().dealt });
  const tasks = new Tiers(game, event, {
    rows: TASKS,
    progress: ({ errand }): number => progressOf(game, errand.goal, event.run?.start),
  });
  const draws = new Draws(game, event, {
    of: type,
    // Looks at the cards on the table at the time of the draw: a full house has level 7 and draws
    // among the prizes 70, 71 and 72. An empty table has level 0, which matches no prize.
    pool: () => PRIZES.filter(({ level }) => level === levelOf(table().hand)),
  });

  const hand = () => {
    const { hand } = table();
    return { cardList: hand.map(({ suit, value }) => ({ type: suit, value })), cardLevel: levelOf(hand) };
  };
  const taskRecord = ({ id, progress, state }: ReturnType<typeof tasks.list>[number]) => {
    return { id, num: progress, status: state };
  };
  // Only the states are sent, since the progress of all stages is the same number, `accStartNum`.
  const stageList = () => stages.list().map(({ id, state }) => ({ id, status: state }));
  const tellState = () =>
    game.send(wire.M_AA_CARDGAME_INFO, {
      ...hand(),
      taskList: tasks.list().map(taskRecord),
      stageList: stageList(),
      freeNum: today().free,
      accStartNum: table().dealt,
    });
  // `includes` compares objects and not their values, so the hand has to hold the deck's own
  // cards; a copy could be dealt a second time. Ten cards at most leave plenty of the 52 to draw
  // from.
  const drawCard = () => {
    const { hand } = table();
    hand.push(game.chance.draw(DECK.filter((card) => !hand.includes(card))));
  };

  event.on(wire.C_AA_CARDGAME_START, () => {
    // A hand in play has to be finished first. The check comes before the payment, so a refused
    // start uses up neither the free hand nor an item.
    need(!table().hand.length);
    if (today().free) today().free--;
    else charge(game, [START]);
    table().dealt++;
    for (let i = 0; i < FIRST_HAND; i++) drawCard();
    tellState();
    game.send(wire.M_AA_CARDGAME_START);
  });
  event.on(wire.C_AA_CARDGAME_ADD, () => {
    need(table().hand.length);
    // A hand starts with five cards, so up to five more can be bought.
    need(table().hand.length < MOST_CARDS, TEXT_FULL);
    charge(game, [ADD]);
    drawCard();
    game.send(wire.M_AA_CARDGAME_CARD_UPDATE, hand());
    game.send(wire.M_AA_CARDGAME_ADD);
  });
  event.on(wire.C_AA_CARDGAME_FINISH, () => {
    need(table().hand.length);
    // The prize has to be drawn before the table is cleared, since the pool depends on the cards.
    // The cleared table then allows the next start.
    const [{ awards }] = draws.draw();
    table().hand = [];
    tellState();
    game.send(wire.M_AA_CARDGAME_FINISH, { awardList: awards });
  });
  event.on(wire.C_AA_CARDGAME_STAGE_DRAW, ({ id }) => {
    stages.claim(id.value);
    // Sent from here because the change handler below looks at the tasks only.
    game.send(wire.M_AA_CARDGAME_STAGE_UPDATE, { stageList: stageList() });
    game.send(wire.M_AA_CARDGAME_STAGE_DRAW, { id });
  });
  event.on(wire.C_AA_CARDGAME_TASK_DRAW, ({ id }) => {
    tasks.claim(id.value);
    game.send(wire.M_AA_CARDGAME_TASK_DRAW, { id });
  });

  // Errands advance through what the player does elsewhere in the game, so the tasks are looked
  // through after any change. Progress and state are compared as one text, which makes a claim
  // news even though the progress stays the same.
  game.onChange(() => {
    // Outside a run there is no table to compare with.
    if (!event.isRunning) return;
    const news = tasks.list().filter(({ id, progress, state }) => table().told.isNews(id, `${progress} ${state}`));
    if (news.length) game.send(wire.M_AA_CARDGAME_TASK_UPDATE, { taskList: news.map(taskRecord) });
  });
}
