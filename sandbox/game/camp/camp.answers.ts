/*
 * Answers the client's commands for the barracks and their soldiers. The rules for stock, orders
 * and room are shared through soldiers.ts; the functions here check with need, then charge, then
 * change the camp and tell the client. This order matters, since a refused command must leave the
 * camp as it was. The tick sends the whole list again when the terms differ from those last told.
 */
import {
  C_CAMP_BUY,
  C_CAMP_CANCEL,
  C_CAMP_FILL_HEROES,
  C_CAMP_LIST,
  C_CAMP_RECRUIT,
  C_CAMP_SPEED,
  C_CAMP_UNLOCK,
  M_CAMP_BUY,
  M_CAMP_FILL_HEROES,
  M_CAMP_LIST,
  TroopsType,
} from '#city/camp/messages';
import { soldiersInGold } from '#city/camp/prices';
import { TEXT_NO_ROOM } from '#city/camp/texts';
import { AddSpeedType } from '#city/queue/QueueType';
import { MoneyId } from '#core/money/MoneyId';
import { addItems, charge, costsOf } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { parameter } from '../parameter';
import { speedUp } from '../queue/jobs';
import { need, Refused } from '../refusal';
import { isAway } from '../warmapArmy/Armies';
import { Camps } from './Camps';
import {
  barracksRecord,
  campAt,
  fillHero,
  mostTroopsOf,
  QUEUES,
  recruit,
  returnSoldiers,
  roomOf,
  setTroops,
  tellCamp,
  termsOf,
} from './soldiers';

const ONE_MINUTE = 111027;

const all = (game: Game) => [...game.state(Camps).byId.values()];
/**
 * A string, so that two snapshots can be compared by value. The main city's level is part of it
 * because barracksRecord derives from it whether a queue can be unlocked.
 */
const terms = (game: Game) =>
  JSON.stringify([game.player.mainCityLv.value, all(game).map(({ buildId }) => termsOf(game, buildId))]);

/**
 * An order leaves the list when its job ends, so a late command for it is refused as gone.
 */
const orderOf = (game: Game, buildId: number, queueId: number) =>
  need(
    campAt(game, buildId).orders.find((order) => order.queueId === queueId),
    Refused.GONE,
  );

function tellAll(game: Game): void {
  // From here on the tick compares the terms. Storing them with each list keeps it from sending
  // the same change again.
  game.state(Camps).toldTerms = terms(game);
  game.send(M_CAMP_LIST, { campList: all(game).map((one) => barracksRecord(game, one)) });
}

function answerUnlock(game: Game, { buildId, queueId }: C_CAMP_UNLOCK): void {
  const barracks = campAt(game, buildId);
  const { lv, cost } = need(QUEUES[queueId]);
  // Without this a second command would charge for a queue that is already open.
  need(!barracks.unlocked.has(queueId));
  need(game.player.mainCityLv.value >= lv, Refused.LEVEL);
  charge(game, costsOf(cost));
  barracks.unlocked.add(queueId);
  tellCamp(game, barracks);
  reportDeed(game, 'unlockCampQueue', { of: buildId });
}

function answerCancel(game: Game, { buildId, queueId }: C_CAMP_CANCEL): void {
  const barracks = campAt(game, buildId);
  const order = orderOf(game, buildId, queueId);
  // A running order must stay: when its job ends, it removes the first order of the list, which
  // would then be a different one.
  need(!order.job, Refused.BUSY);
  barracks.orders = barracks.orders.filter((other) => other !== order);
  // The refund is what was recorded when the order was placed, so a later change of price doesn't
  // affect it.
  addItems(game, order.paid);
  tellCamp(game, barracks);
}

function answerBuy(game: Game, { buildId, count }: C_CAMP_BUY): void {
  // returnSoldiers adds without regard to the capacity, so the limit is kept here. With a capacity
  // of 1000, a stock of 600 and an order of 300, at most 100 can be bought.
  need(count > 0 && count <= roomOf(game, buildId), TEXT_NO_ROOM);
  charge(game, [{ tid: MoneyId.GOLD_COIN, count: soldiersInGold(parameter, count) }]);
  returnSoldiers(game, buildId, count);
  game.send(M_CAMP_BUY, { count });
  reportDeed(game, 'recruitSoldiers', { count, of: buildId });
}

function setSoldiers(game: Game, count: number): void {
  for (const barracks of all(game)) {
    barracks.stock = count;
    tellCamp(game, barracks);
  }
  for (const hero of game.state(Heroes).owned.values()) {
    // No hero gets more than he can lead: with a count of 100, one who can lead 80 gets 80.
    const left = Math.min(count, mostTroopsOf(game, hero));
    for (const type of [TroopsType.WORLD, TroopsType.CONTEST]) setTroops(game, hero, type, left);
  }
}

// The formation windows wait for this answer, so nothing is refused.
function answerFillHeroes(game: Game, { type, heroList }: C_CAMP_FILL_HEROES): void {
  // Heroes are served in the order of the list, so when a barracks runs short, the later ones get
  // less or nothing. Heroes that aren't owned or are away are skipped.
  for (const id of heroList) {
    const hero = game.state(Heroes).owned.get(id);
    if (hero && !isAway(game, id, type)) fillHero(game, hero, type);
  }
  game.send(M_CAMP_FILL_HEROES, { type });
}

export default function camp(game: Game): void {
  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: ONE_MINUTE, count: 20 }]));
  game.on(C_CAMP_LIST, () => tellAll(game));
  // A new level or science can change the terms of the barracks without telling them. So the terms are compared
  // regularly.
  game.onTick(() => {
    const { toldTerms } = game.state(Camps);
    if (toldTerms && toldTerms !== terms(game)) tellAll(game);
  });

  game.on(C_CAMP_RECRUIT, (order) => recruit(game, order.buildId, order));
  game.on(C_CAMP_UNLOCK, (command) => answerUnlock(game, command));
  game.on(C_CAMP_CANCEL, (command) => answerCancel(game, command));

  game.on(C_CAMP_SPEED, ({ buildId, queueId, tid, count }) => {
    // A waiting order has no job yet, so there is nothing to shorten.
    const job = need(orderOf(game, buildId, queueId).job, Refused.TOO_EARLY);
    const addSpeedType = tid ? AddSpeedType.ITEM : AddSpeedType.GOLD;
    // The callbacks that startNext gave to the job tell the client about the camp, so nothing is
    // sent here.
    speedUp(game, { queueId: job.queueId, addSpeedType, propId: tid, propCount: count });
  });

  game.on(C_CAMP_BUY, (command) => answerBuy(game, command));

  game.onGm(
    { module: '主城', desc: '兵营与武将只剩这些士兵', cmd: 'set soldiers 数量', example: 'set soldiers 100' },
    (count) => setSoldiers(game, count),
  );

  game.on(C_CAMP_FILL_HEROES, (command) => answerFillHeroes(game, command), { heroList: [0] });
}
