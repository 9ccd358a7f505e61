import { TEXT_NO_ROOM } from '#city/camp/texts';
// The barracks, for the player's commands and for features that recruit or take soldiers in his name.

import type { CampLevelRow } from '#city/camp/CampManager';
import { CampQueueStatus } from '#city/camp/CampQueueStatus';
import type { CampQueueRow } from '#city/camp/CampQueueVo';
import { CampChange, type CampInfoMsgVo, M_RECRUIT_UPDATE, MILLIONTHS, TroopsType } from '#city/camp/messages';
import { orderCost, orderSeconds } from '#city/camp/prices';
import { QueueConst } from '#city/queue/QueueConst';
import { ScienceId } from '#city/science/ScienceId';
import { rowsOf } from '#content/tables';
import { SystemItemType } from '#core/config/SystemItemType';
import { AttType } from '#core/const/AttType';
import { CAMP_BUILD_TYPE, MainCityMapId } from '#core/const/MainCityMapId';
import type { Amount } from '../bag/Bag';
import { charge, costsOf } from '../bag/items';
import { City } from '../city/City';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { worthOf } from '../hero/attributes';
import type { Hero } from '../hero/Heroes';
import { tellHero } from '../hero/owning';
import { HEROES } from '../hero/tables';
import { parameter } from '../parameter';
import { startJob } from '../queue/jobs';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import { scienceBonus } from '../science/Academy';
import { type Camp, Camps } from './Camps';

declare module '../deeds' {
  interface DeedKinds {
    recruitSoldiers: 'soldiers that have been trained or bought, of the barracks';
    unlockCampQueue: 'recruiting queues, of the barracks';
  }
}
export const QUEUES = rowsOf<CampQueueRow>('campQueue');
const LEVELS = Object.values(rowsOf('campLevel')) as CampLevelRow[];
/**
 * At this level recruiting takes as long as the system parameter says. At lower levels it is shorter, so that the first
 * orders are quick.
 */
const USUAL_LEVEL = 3;
const FEEDS: Readonly<Record<number, number>> = {
  [CAMP_BUILD_TYPE.INFANTRY]: MainCityMapId.INFANTRY_CAMP,
  [CAMP_BUILD_TYPE.CAVALRY]: MainCityMapId.CAVALRY_CAMP,
  [CAMP_BUILD_TYPE.BOWMEN]: MainCityMapId.CAMP,
};

export const campAt = (game: Game, buildId: number): Camp => need(game.state(Camps).byId.get(buildId), Refused.GONE);
export const barracksOf = (hero: Hero): number | undefined => FEEDS[HEROES[hero.id]?.armType ?? 0];

export function termsOf(game: Game, buildId: number) {
  const level = game.state(City).buildings.get(buildId)?.level ?? 0;
  const row = LEVELS.find(({ build_id, taget_lv }) => build_id === buildId && taget_lv === level);
  const usual = parameter(SystemItemType.CAMP_RECRUIT_TIME) / parameter(SystemItemType.CAMP_RECRUIT_UINT);
  return {
    level,
    capacity: row?.capacity ?? 0,
    soldierLv: row?.soldier_lvl ?? 0,
    limit: row ? row.recruit_num + scienceBonus(game, ScienceId.CAMP_ITEM_MAX_SOILD) : 0,
    perSoldier: (usual * level) / USUAL_LEVEL,
  };
}

export function barracksRecord(game: Game, { buildId, stock, unlocked, orders }: Camp): Values<CampInfoMsgVo> {
  const { level, capacity, soldierLv, limit, perSoldier } = termsOf(game, buildId);
  const { LOCK, CANLOCK, UNLOCK, RECRUITING, READY } = CampQueueStatus;
  const queueArr = Object.keys(QUEUES).map((key) => {
    const id = Number(key);
    const order = orders.find(({ queueId }) => queueId === id);
    const locked = game.player.mainCityLv.value < (QUEUES[id]?.lv ?? 0) ? LOCK : CANLOCK;
    if (!order) return { id, status: unlocked.has(id) ? UNLOCK : locked };
    const { job, count: soilderCount, placed: readyTime } = order;
    const times = job && { startTime: job.startTime, endTime: job.endTime };
    return { id, status: job ? RECRUITING : READY, soilderCount, readyTime, ...times };
  });
  return {
    buildId,
    level,
    totalSoilder: capacity,
    currentSoilder: stock,
    queueLimit: limit,
    soldierLv,
    queueArr,
    recruitTime: Math.round(perSoldier * MILLIONTHS),
    recruitCost: MILLIONTHS,
  };
}

export function tellCamp(game: Game, camp: Camp, type: number = CampChange.OTHER): void {
  game.send(M_RECRUIT_UPDATE, { ...barracksRecord(game, camp), type });
}

export const stockOf = (game: Game, buildId: number): number => campAt(game, buildId).stock;

/** How many more soldiers a barracks has room for, beside its stock and its orders. */
export function roomOf(game: Game, buildId: number): number {
  const { stock, orders } = campAt(game, buildId);
  return Math.max(0, termsOf(game, buildId).capacity - orders.reduce((sum, { count }) => sum + count, stock));
}

/** Takes up to `wanted` soldiers, and returns how many there were. */
export function takeSoldiers(game: Game, buildId: number, wanted: number): number {
  const camp = campAt(game, buildId);
  const taken = Math.max(0, Math.min(wanted, camp.stock));
  camp.stock -= taken;
  if (taken) tellCamp(game, camp, CampChange.TO_HEROES);
  return taken;
}

/** Takes all soldiers back, even if the stock then exceeds its capacity. */
export function returnSoldiers(game: Game, buildId: number, count: number): void {
  const camp = campAt(game, buildId);
  camp.stock += count;
  tellCamp(game, camp);
}

const fieldOf = (type: number) => (type === TroopsType.CONTEST ? 'zhengbaHp' : 'leftBingli');
export const mostTroopsOf = (game: Game, hero: Hero) => worthOf(game, hero).attributes[AttType.DAI_BING_SHU];

/** A hero's troops on the map of that `TroopsType`. If he has never lost any, he has the most that he can lead. */
export const troopsOf = (game: Game, hero: Hero, type: number): number =>
  hero.more[fieldOf(type)] ?? mostTroopsOf(game, hero);

export function setTroops(game: Game, hero: Hero, type: number, count: number): void {
  hero.more = { ...hero.more, [fieldOf(type)]: count };
  tellHero(game, hero);
}

/** Fills up a hero's troops from his barracks, as far as its stock goes. */
export function fillHero(game: Game, hero: Hero, type: number): void {
  const buildId = barracksOf(hero);
  const troops = troopsOf(game, hero, type);
  const taken = buildId ? takeSoldiers(game, buildId, mostTroopsOf(game, hero) - troops) : 0;
  if (taken) setTroops(game, hero, type, troops + taken);
}

const priceOfOrder = (count: number): Amount[] =>
  costsOf(orderCost(parameter, count, 1).map(({ type, count: val }) => ({ type, val })));

/** The largest order that a barracks could take now, whatever it costs; null without an idle queue or room. */
export function nextOrder(game: Game, buildId: number): { queueId: number; count: number } | null {
  const { unlocked, orders } = campAt(game, buildId);
  const queueId = [...unlocked].find((id) => !orders.some((order) => order.queueId === id));
  const count = Math.min(termsOf(game, buildId).limit, roomOf(game, buildId));
  return queueId && count ? { queueId, count } : null;
}

/** Checks, charges and places an order; refuses what the player couldn't do. */
export function recruit(game: Game, buildId: number, { queueId, count }: { queueId: number; count: number }): void {
  const camp = campAt(game, buildId);
  need(camp.unlocked.has(queueId), Refused.NOT_MET);
  need(!camp.orders.some((order) => order.queueId === queueId), Refused.BUSY);
  need(count > 0 && count <= termsOf(game, buildId).limit);
  need(count <= roomOf(game, buildId), TEXT_NO_ROOM);
  const paid = priceOfOrder(count);
  charge(game, paid);
  camp.orders.push({ queueId, count, paid, placed: game.now() });
  startNext(game, camp);
  tellCamp(game, camp);
}

function startNext(game: Game, camp: Camp): void {
  const [order] = camp.orders;
  if (!order || order.job) return;
  order.job = startJob(game, {
    seconds: orderSeconds(termsOf(game, camp.buildId).perSoldier, order.count),
    items: QueueConst.CAMP_SPEED_UP_ITEM,
    onShortened: () => tellCamp(game, camp),
    onEnd() {
      camp.orders.shift();
      camp.stock += order.count;
      startNext(game, camp);
      tellCamp(game, camp, CampChange.RECRUITED);
      reportDeed(game, 'recruitSoldiers', { count: order.count, of: camp.buildId });
    },
  });
}
