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
  TEXT_NO_ROOM,
  tellCamp,
  termsOf,
} from './soldiers';

const ONE_MINUTE = 111027;

export default function camp(game: Game): void {
  const all = () => [...game.state(Camps).byId.values()];
  const terms = () =>
    JSON.stringify([game.player.mainCityLv.value, all().map(({ buildId }) => termsOf(game, buildId))]);
  const orderOf = (buildId: number, queueId: number) =>
    need(
      campAt(game, buildId).orders.find((order) => order.queueId === queueId),
      Refused.GONE,
    );
  const tellAll = () => {
    game.state(Camps).toldTerms = terms();
    game.send(M_CAMP_LIST, { campList: all().map((one) => barracksRecord(game, one)) });
  };

  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: ONE_MINUTE, count: 20 }]));
  game.on(C_CAMP_LIST, tellAll);
  // Levels and sciences change the barracks without knowing of them.
  game.onTick(() => {
    const { toldTerms } = game.state(Camps);
    if (toldTerms && toldTerms !== terms()) tellAll();
  });

  game.on(C_CAMP_RECRUIT, (order) => recruit(game, order.buildId, order));

  game.on(C_CAMP_UNLOCK, ({ buildId, queueId }) => {
    const barracks = campAt(game, buildId);
    const { lv, cost } = need(QUEUES[queueId]);
    need(!barracks.unlocked.has(queueId));
    need(game.player.mainCityLv.value >= lv, Refused.LEVEL);
    charge(game, costsOf(cost));
    barracks.unlocked.add(queueId);
    tellCamp(game, barracks);
    reportDeed(game, 'unlockCampQueue', { of: buildId });
  });

  game.on(C_CAMP_CANCEL, ({ buildId, queueId }) => {
    const barracks = campAt(game, buildId);
    const order = orderOf(buildId, queueId);
    need(!order.job, Refused.BUSY);
    barracks.orders = barracks.orders.filter((other) => other !== order);
    addItems(game, order.paid);
    tellCamp(game, barracks);
  });

  game.on(C_CAMP_SPEED, ({ buildId, queueId, tid, count }) => {
    const job = need(orderOf(buildId, queueId).job, Refused.TOO_EARLY);
    const addSpeedType = tid ? AddSpeedType.ITEM : AddSpeedType.GOLD;
    speedUp(game, { queueId: job.queueId, addSpeedType, propId: tid, propCount: count });
  });

  game.on(C_CAMP_BUY, ({ buildId, count }) => {
    need(count > 0 && count <= roomOf(game, buildId), TEXT_NO_ROOM);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: soldiersInGold(parameter, count) }]);
    returnSoldiers(game, buildId, count);
    game.send(M_CAMP_BUY, { count });
    reportDeed(game, 'recruitSoldiers', { count, of: buildId });
  });

  game.onGm(
    { module: '主城', desc: '兵营与武将只剩这些士兵', cmd: 'set soldiers 数量', example: 'set soldiers 100' },
    (count) => {
      for (const barracks of all()) {
        barracks.stock = count;
        tellCamp(game, barracks);
      }
      for (const hero of game.state(Heroes).owned.values()) {
        const left = Math.min(count, mostTroopsOf(game, hero));
        for (const type of [TroopsType.WORLD, TroopsType.CONTEST]) setTroops(game, hero, type, left);
      }
    },
  );

  // The formation windows wait for this answer, so nothing is refused.
  game.on(
    C_CAMP_FILL_HEROES,
    ({ type, heroList }) => {
      for (const id of heroList) {
        const hero = game.state(Heroes).owned.get(id);
        if (hero && !isAway(game, id, type)) fillHero(game, hero, type);
      }
      game.send(M_CAMP_FILL_HEROES, { type });
    },
    { heroList: [0] },
  );
}
