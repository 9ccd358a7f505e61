/*
 * Answers the client's commands for constructing, upgrading and speeding up buildings and for
 * buying a second build queue. An upgrade is checked by mayBegin and charged, then either finished
 * at once or put in a queue, which the building holds by its queueId until the tick or a speed-up
 * calls finish. Both finish and the construction of a new building end in reward. The state is in
 * world.city, and a handler that can't carry out its command just returns.
 */
import { type GoldSpeedBand, goldPrice } from '#city/produce/goldPrice';
import { C_QUEUE_SPEED, M_QUEUE_DELETE, M_QUEUE_LIST, M_QUEUE_UPDATE } from '#city/queue/messages';
import { QueueConst } from '#city/queue/QueueConst';
import { AddSpeedType, QueueType } from '#city/queue/QueueType';
import { idsOfKind, TOP_LEVEL } from '#content/city/economy';
import type { LevelRow } from '#content/tables/buildingLevel';
import { MoneyId } from '#core/money/MoneyId';
import type { CostRow } from '#core/money/MoneyTypeVo';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { MessageClass } from '#core/wire/BaseMsg';
import type { BuildQueueRow } from '#maincity/city/BuildQueueCountVo';
import { isResBuild, kindOf } from '#maincity/city/buildingIds';
import {
  C_BUILD_QUEUE_BUY,
  C_BUILD_QUEUE_DATA,
  C_BUILDING_ADD,
  C_BUILDING_DATA,
  C_BUILDING_UPGRADE,
  M_BUILD_QUEUE_DATA,
  M_BUILDING_ADD,
  M_BUILDING_DATA,
  M_BUILDING_UPDATE,
  M_BUILDING_UPGRADE_FINISH,
  UpgradeType,
} from '#maincity/city/messages';
import { type Amount, PROPS } from './Bag';
import type { Building } from './City';
import { gainCityExp } from './cityLevel.answers';
import type { Game } from './Game';
import { charge } from './giveItems';
import { changePlayer } from './player';
import { rowsOf } from './sample';

const LEVELS = rowsOf<Record<number, LevelRow | undefined>>('buildingLevel');
const BANDS = Object.values(rowsOf('goldSpeed')) as GoldSpeedBand[];
const PURCHASES = rowsOf<BuildQueueRow>('buildQueue');
const PLOTS = rowsOf('plot');
/** The client's clock may be so many seconds ahead. */
const SLACK = 2;

/**
 * Undefined where the table has no such level, which is how recordOf and the upgrade notice that a
 * building can't rise further.
 */
const rowOf = (id: number, level: number) => LEVELS[kindOf(id)]?.[level];
const amounts = (costs: readonly CostRow[] = []): Amount[] =>
  costs.map(({ type, val }) => ({ tid: MoneyUtil.changeTypeToId(type), count: val }));
const gold = (seconds: number): Amount => ({ tid: MoneyId.GOLD_COIN, count: goldPrice(BANDS, seconds) });

/**
 * Cost, time and required city level are those of the next level: a building at level 4 shows the
 * row of level 5. Without such a row they are empty or 0.
 */
function recordOf({ id, level, posId, queueId }: Building) {
  const next = rowOf(id, level + 1);
  return {
    buildId: id,
    level,
    posId,
    queueId,
    maxLevel: TOP_LEVEL,
    status: 1,
    constArr: next?.cost?.map(({ type, val }) => ({ type, value64: val })) ?? [],
    needMainCityLv: next?.main_lvl ?? 0,
    needCostTime: next?.time ?? 0,
  };
}

export default function building(game: Game): void {
  const { world } = game;
  const { city } = world;

  const all = () => [...city.buildings.values()];
  const queueCount = () => (city.boughtUntil > game.now() ? 2 : 1);
  const tellQueueCount = () => game.send(M_BUILD_QUEUE_DATA, { count: queueCount(), vipEndTime: city.boughtUntil });

  // A building whose queueId isn't 0 occupies a queue, so with one queue a single running upgrade
  // blocks the next. Each pair in need_other is a kind and the least level that some building of
  // this kind must have; an empty pair counts as met.
  const mayBegin = ({ main_lvl = 0, need_other = [] }: LevelRow) =>
    all().filter(({ queueId }) => queueId).length < queueCount() &&
    (world.player?.mainCityLv.value ?? 0) >= main_lvl &&
    need_other.every((pair) => !pair || all().some(({ id, level }) => kindOf(id) === pair[0] && level >= pair[1]));

  /** Each level makes the player as much stronger as it makes his city more experienced. */
  const reward = ({ id, level }: Building) => {
    // The level must already have been raised, since the row of the level just reached gives the
    // gain.
    const gain = rowOf(id, level)?.add_exp ?? 0;
    changePlayer(game, { fight: Number(world.player?.fight) + gain });
    gainCityExp(game, gain);
  };
  // An upgrade at once has no queue: its queueId is 0, so the delete finds nothing and
  // M_QUEUE_DELETE isn't sent. The queueId is cleared and the level raised before recordOf, so the
  // client gets the new state and the costs of the level after it.
  const finish = (building: Building, Message: MessageClass<M_BUILDING_UPDATE> = M_BUILDING_UPGRADE_FINISH) => {
    const { queueId } = building;
    if (city.queues.delete(queueId)) game.send(M_QUEUE_DELETE, { queueId });
    building.queueId = 0;
    building.level++;
    game.send(Message, { buildInfoVo: recordOf(building) });
    reward(building);
  };

  game.onEnter(() => game.send(M_QUEUE_LIST, { queueList: [...city.queues.values()] }));
  game.onTick(() => {
    for (const building of all()) {
      const queue = city.queues.get(building.queueId);
      if (queue && queue.endTime <= game.now()) finish(building);
    }
  });
  game.on(C_BUILDING_DATA, () => game.send(M_BUILDING_DATA, { buildList: all().map(recordOf) }));
  game.on(C_BUILD_QUEUE_DATA, tellQueueCount);

  game.on(C_BUILDING_UPGRADE, ({ buildId, type }) => {
    const building = city.buildings.get(buildId.value);
    const next = building && rowOf(building.id, building.level + 1);
    if (!next || building.queueId || !mayBegin(next)) return;
    const atOnce = type.value === UpgradeType.AT_ONCE;
    // An upgrade at once pays for the seconds beyond the free speed_time: with a time of 600 and a
    // speed_time of 120, gold is priced for 480. A queued one passes 0 seconds. The building is
    // still unchanged when the charge fails.
    if (!charge(game, [...amounts(next.cost), gold(atOnce ? next.time - (next.speed_time ?? 0) : 0)])) return;
    if (atOnce) {
      // The window of resource buildings tells the player by itself.
      finish(building, isResBuild(building.id) ? M_BUILDING_UPDATE : undefined);
      return;
    }
    const queue = city.enqueue(QueueType.BUILD, game.now(), next.time);
    // The building must hold the queue before recordOf runs. Without this link neither the tick
    // nor C_QUEUE_SPEED would find the building to finish.
    building.queueId = queue.queueId;
    game.send(M_QUEUE_UPDATE, { queueVo: queue });
    game.send(M_BUILDING_UPDATE, { buildInfoVo: recordOf(building) });
  });

  game.on(C_QUEUE_SPEED, ({ queueId, propId, propCount, addSpeedType }) => {
    const queue = city.queues.get(queueId);
    const building = all().find((building) => building.queueId === queueId);
    if (!queue || !building) return;
    // The last speed_time seconds are free. With 300 seconds left and a speed_time of 120, 180 are
    // to be paid in gold. AddSpeedType.FREE finishes the upgrade once this is at most SLACK, so it
    // already works with 122 left.
    const toPay = queue.endTime - game.now() - (rowOf(building.id, building.level + 1)?.speed_time ?? 0);
    if (addSpeedType.value === AddSpeedType.ITEM) {
      if (!QueueConst.BUILD_SPEED_UP_ITEM.includes(propId)) return;
      if (!charge(game, [{ tid: propId, count: propCount.value }])) return;
      // The first effectParam is the seconds that one item saves, so three items of 60 bring the
      // end 180 seconds nearer. If the end is then no longer ahead, the upgrade finishes right
      // here instead of waiting for a tick.
      queue.endTime -= (PROPS[propId]?.effectParam?.[0] ?? 0) * propCount.value;
      if (queue.endTime > game.now()) game.send(M_QUEUE_UPDATE, { queueVo: queue });
      else finish(building);
    } else if (addSpeedType.value === AddSpeedType.FREE ? toPay <= SLACK : charge(game, [gold(toPay)])) {
      finish(building);
    }
  });

  game.on(C_BUILDING_ADD, ({ kind, posId }) => {
    // Each building of a kind has its own id, so the first id that the city lacks is taken. If
    // none is left, the command ends below.
    const id = idsOfKind(kind.value).find((id) => !city.buildings.has(id));
    const first = id && isResBuild(id) && rowOf(id, 1);
    const isEmpty = PLOTS[posId.value] && !all().some((building) => building.posId === posId.value);
    if (!first || !isEmpty || !charge(game, amounts(first.cost))) return;
    // A new building stands at level 1 at once and never passes through finish, so reward is
    // called here.
    const building = city.build(id, 1, posId.value, game.now());
    game.send(M_BUILDING_ADD, { buildInfoVo: recordOf(building) });
    reward(building);
  });

  game.on(C_BUILD_QUEUE_BUY, ({ type }) => {
    const row = PURCHASES[type.value];
    // Row 0 can be bought as long as boughtUntil is 0, so not after an earlier purchase, even when
    // that has run out.
    if (!row || (type.value === 0 && city.boughtUntil)) return;
    const items = (row.item ?? []).map(({ value, num }) => ({ tid: value, count: num }));
    if (!charge(game, items) && !charge(game, amounts(row.assets))) return;
    // Time still left is kept: with 100 seconds left and 3600 bought, the second queue lasts 3700.
    // After it has run out, counting starts from now.
    city.boughtUntil = Math.max(city.boughtUntil, game.now()) + row.data;
    tellQueueCount();
  });
}
