/*
 * Handles the city's buildings: raising them, putting up new ones on plots and buying a second
 * build queue. Requests are checked first, then charged, and only then is the city changed.
 * Upgrades, whether timed or paid with gold, and new buildings all end in `finish`, which raises
 * the level, tells the client and passes on the experience and the deed.
 */
import { QueueType } from '#city/queue/QueueType';
import { idsOfKind, TOP_LEVEL } from '#content/city/economy';
import { rowsOf } from '#content/tables';
import type { LevelRow } from '#content/tables/buildingLevel';
import { MainCityMapId } from '#core/const/MainCityMapId';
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
import { canPay, charge, costsOf } from '../bag/items';
import { reportDeed } from '../deeds';
import { wallBonusesAt } from '../defence/wall';
import type { Game } from '../Game';
import { addPower } from '../power';
import { goldFor, startJob } from '../queue/jobs';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { freeBuildTime } from '../vip/vip';
import { type Building, City } from './City';
import { gainCityExp } from './cityLevel.answers';

declare module '../deeds' {
  interface DeedKinds {
    build: 'resource buildings put up, of their kind';
    upgradeBuilding: 'upgrades that have ended, of the kind of building';
  }
}

const LEVELS = rowsOf<Record<number, LevelRow | undefined>>('buildingLevel');
const PURCHASES = rowsOf<BuildQueueRow>('buildQueue');
const PLOTS = rowsOf('plot');

/**
 * Buildings of one kind share their rows. Without a row for the level the result is undefined,
 * which `upgrade` takes to mean that the building is at its top.
 */
const rowOf = (id: number, level: number) => LEVELS[kindOf(id)]?.[level];

/** Each level raises the player's power by the city experience that it gave. */
const powerOf = (id: number, level: number): number =>
  level ? (rowOf(id, level)?.add_exp ?? 0) + powerOf(id, level - 1) : 0;

/**
 * Costs, time and the required main-city level are those of the next level; without a next level
 * they are empty or 0.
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
    curArr: id === MainCityMapId.WALL ? wallBonusesAt(level) : [],
    constArr: next?.cost?.map(({ type, val }) => ({ type, value64: val })) ?? [],
    needMainCityLv: next?.main_lvl ?? 0,
    needCostTime: next?.time ?? 0,
  };
}

/**
 * The bought queue counts up to, but not including, the second at which it ends.
 */
const queueCount = (game: Game) => (game.state(City).boughtUntil > game.now() ? 2 : 1);

function finish(game: Game, building: Building, Message: MessageClass<M_BUILDING_UPDATE>): void {
  building.queueId = 0;
  // Raised before the lines below, which send the new level and read the experience of the level
  // just reached.
  building.level++;
  game.send(Message, { buildInfoVo: recordOf(building) });
  gainCityExp(game, rowOf(building.id, building.level)?.add_exp ?? 0);
  reportDeed(game, Message === M_BUILDING_ADD ? 'build' : 'upgradeBuilding', { of: kindOf(building.id) });
}

/** Begins an upgrade, or pays gold to have it at once; refuses what the player couldn't do. */
export function upgrade(game: Game, buildId: number, type?: number): void {
  const { all, buildings } = game.state(City);
  const building = need(buildings.get(buildId));
  const next = need(rowOf(buildId, building.level + 1), Refused.AT_TOP);
  const { main_lvl = 0, need_other = [], speed_time = 0, time } = next;
  const freeSeconds = speed_time + freeBuildTime(game);
  // One building of the kind at the level or above is enough: a pair with level 3 is met by a
  // building at 5.
  const stands = ([kind, least]: readonly number[]) =>
    all.some(({ id, level }) => kindOf(id) === kind && level >= least);
  // Refuses if this building is already in a queue, or if as many buildings are being upgraded as
  // there are queues.
  need(!building.queueId && all.filter(({ queueId }) => queueId).length < queueCount(game), Refused.BUSY);
  need(game.player.mainCityLv.value >= main_lvl, Refused.LEVEL);
  need(
    need_other.every((pair) => !pair || stands(pair)),
    Refused.NOT_MET,
  );

  const atOnce = type === UpgradeType.AT_ONCE;
  // Gold is due only for the time beyond the free part: with 600 seconds, 200 of them free, for
  // 400. A timed upgrade passes 0.
  charge(game, [...costsOf(next.cost), goldFor(atOnce ? time - freeSeconds : 0)]);
  if (atOnce) {
    // `M_BUILDING_UPDATE` is enough for resource buildings, since their own window tells the player of the new level.
    finish(game, building, isResBuild(buildId) ? M_BUILDING_UPDATE : M_BUILDING_UPGRADE_FINISH);
    return;
  }
  // The queue id must be set before the record is sent, since the client learns from it that the
  // upgrade is running. It also makes the building count as busy until `finish` clears it.
  building.queueId = startJob(game, {
    queue: QueueType.BUILD,
    seconds: time,
    freeSeconds,
    onEnd: () => finish(game, building, M_BUILDING_UPGRADE_FINISH),
  }).queueId;
  game.send(M_BUILDING_UPDATE, { buildInfoVo: recordOf(building) });
}

export default function building(game: Game): void {
  const city = () => game.state(City);
  const tellQueueCount = () =>
    game.send(M_BUILD_QUEUE_DATA, { count: queueCount(game), vipEndTime: city().boughtUntil });

  // A building's power adds up over its levels: with 10, 20 and 30 experience for the first three,
  // it is 60 at level 3.
  addPower(game, 'buildingFightingPower', () => sum(city().all, ({ id, level }) => powerOf(id, level)));

  game.on(C_BUILDING_DATA, () => game.send(M_BUILDING_DATA, { buildList: city().all.map(recordOf) }));
  game.on(C_BUILD_QUEUE_DATA, tellQueueCount);
  game.on(C_BUILDING_UPGRADE, ({ buildId, type }) => upgrade(game, buildId.value, type.value));

  game.on(C_BUILDING_ADD, ({ kind, posId }) => {
    // Takes the first id of the kind that isn't in use; when all are built, the request is
    // refused.
    const id = need(idsOfKind(kind.value).find((id) => isResBuild(id) && !city().buildings.has(id)));
    // The plot must exist and be vacant.
    need(PLOTS[posId.value] && !city().all.some((building) => building.posId === posId.value));
    charge(game, costsOf(need(rowOf(id, 1)).cost));
    // Put up at level 0, since `finish` raises it to 1. Its harvest time starts at now instead of
    // the default 0.
    finish(game, city().build(id, 0, posId.value, game.now()), M_BUILDING_ADD);
  });

  game.on(C_BUILD_QUEUE_BUY, ({ type }) => {
    const row = need(PURCHASES[type.value]);
    // The first row is the free trial, which a player gets only once.
    need(type.value > 0 || !city().boughtUntil, Refused.CLAIMED);
    const items = (row.item ?? []).map(({ value, num }) => ({ tid: value, count: num }));
    // Items are used if the player can pay with them, otherwise the price in assets.
    charge(game, canPay(game, items) ? items : costsOf(row.assets));
    // A running queue is extended from its end, a lapsed one from now: with 500 seconds bought at
    // 400, an end of 1000 becomes 1500, and an end of 300 becomes 900.
    city().boughtUntil = Math.max(city().boughtUntil, game.now()) + row.data;
    tellQueueCount();
  });
}
