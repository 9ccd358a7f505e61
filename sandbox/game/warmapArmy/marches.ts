// An army's way out, its stay and its way home. What it does at its target is up to `onArrival`.

import { TroopsType } from '#city/camp/messages';
import { QueueType } from '#city/queue/QueueType';
import { areaAt, CAPITAL_AREA } from '#content/features/warmap/land';
import { FightState } from '#core/const/FightState';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { costsOrders, FIELD_ARMIES, hasTroopsToFight, PARAM_LEAST_TROOPS } from '#warmap/army/armyRules';
import { MarchState } from '#warmap/tile/MapAttackVo';
import type { Amount } from '../bag/Bag';
import { canPay, charge, giveItems, sumUp } from '../bag/items';
import { buffEndOf } from '../buff/buffs';
import { mostTroopsOf, troopsOf } from '../camp/soldiers';
import { isMerged } from '../countryCity/cities';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { cancelJob, type Job, startJob } from '../queue/jobs';
import { need, Refused } from '../refusal';
import { distanceOf, type Spot, type Tile } from '../warmap/Tile';
import { hideMarch, homeOf, isUnlocked, playerAsOwner, seizeLand, showMarch, tellTiles, tileAt } from '../warmap/tiles';
import { heroesOf, isHome, type MapArmy, type Stay, tellArmy } from './Armies';
import { ArmyRefused } from './ArmyRefused';

const SECONDS_TO_SET_OUT = 6;
const SECONDS_A_TILE = 4;
const MARCH_BUFF = { id: 3, factor: 1.5 };
const SPEED_ITEMS = [111005, 111006];

interface Arrival {
  /** How many seconds a march to these tiles takes. Without it, the distance decides. */
  readonly seconds?: number;
  /** Refuses a target before the army sets out. */
  check?(tile: Tile): void;
  /** The army goes home afterwards, with its `cargo`, unless it was told to `hold` the tile. */
  arrive(army: MapArmy, tile: Tile): void;
}

class Arrivals {
  readonly byType = new Map<number, Arrival>();
}

/** Makes tiles of these `MapType`s targets. */
export function onArrival(game: Game, types: readonly number[], arrival: Arrival): void {
  for (const type of types) game.rules(Arrivals).byType.set(type, arrival);
}

/** The seconds that a march between the city and that spot takes. */
export function marchSeconds(game: Game, spot: Spot): number {
  const fixed = game.rules(Arrivals).byType.get(tileAt(game, spot).type)?.seconds;
  const plain = fixed ?? SECONDS_TO_SET_OUT + SECONDS_A_TILE * distanceOf(homeOf(game), spot);
  return Math.round(buffEndOf(game, MARCH_BUFF.id) ? plain / MARCH_BUFF.factor : plain);
}

const priceOf = ({ type }: Readonly<Tile>): Amount[] =>
  costsOrders(type) ? [{ tid: MoneyId.MARCHING_ORDERS, count: 1 }] : [];

/** Refuses an army that is away, empty or weak. */
export function needReady(game: Game, army: MapArmy): void {
  const heroes = heroesOf(game, army);
  need(FIELD_ARMIES.includes(army.id));
  need(isHome(army), ArmyRefused.AWAY);
  need(heroes.length, ArmyRefused.EMPTY);
  for (const hero of heroes) {
    const troops = { leftBingli: troopsOf(game, hero, TroopsType.WORLD), totalHp: mostTroopsOf(game, hero) };
    need(hasTroopsToFight(troops, parameter(PARAM_LEAST_TROOPS)), ArmyRefused.WEAK);
  }
}

/** Checks a march, charges for it, and sends the army out. */
export function sendOut(game: Game, army: MapArmy, spot: Spot): void {
  needReady(game, army);
  need(isUnlocked(game, spot), ArmyRefused.AREA_LOCKED);
  const tile = tileAt(game, spot);
  need(tile.type !== MapType.SPACE, ArmyRefused.TARGET_GONE);
  const arrival = need(game.rules(Arrivals).byType.get(tile.type), Refused.NOT_POSSIBLE);
  const target = { ...tile };
  arrival.check?.(tile);
  need(canPay(game, priceOf(target)), ArmyRefused.NO_ORDERS);
  charge(game, priceOf(target));
  army.target = target;
  walk(game, army, { state: MarchState.OUTWARD, from: homeOf(game), to: spot }, () => {
    if (tileAt(game, spot).type === target.type) arrival.arrive(army, tile);
    else army.cargo.push(...priceOf(target));
    if (!army.stay) goHome(game, army);
  });
}

/** Sends an army to seize land. The land is the nation's when the army arrives. */
export function sendToSeize(game: Game, army: MapArmy, spot: Spot): void {
  needReady(game, army);
  need(isUnlocked(game, spot), ArmyRefused.AREA_LOCKED);
  need(isMerged(game) && areaAt(spot.x, spot.y)?.id === CAPITAL_AREA);
  army.target = { ...tileAt(game, spot) };
  walk(game, army, { state: QueueType.SEIZE_GO, from: homeOf(game), to: spot }, () => {
    seizeLand(game, spot);
    goHome(game, army);
  });
}

/** Sends an army to a city, without any check. `arrive` keeps it there, or sends it home. */
export function marchOn(game: Game, army: MapArmy, city: Tile, arrive: () => void): void {
  army.target = { ...city };
  walk(game, army, { state: MarchState.OUTWARD, from: homeOf(game), to: city }, arrive);
}

/** The army takes the tile, and stays until it is called or the time is up. */
export function hold(game: Game, army: MapArmy, stay: Stay): void {
  army.stay = stay;
  army.state = FightState.COLLECTING;
  stay.tile.owner = playerAsOwner(game);
  game.at(stay.end, () => army.stay === stay && leave(game, army));
  tellArmy(game, army);
  tellTiles(game, stay.tile);
}

/** Makes the army give up the tile that it holds. */
export function leave(game: Game, army: MapArmy): void {
  const stay = need(army.stay, ArmyRefused.NOT_MARCHING);
  army.stay = null;
  stay.tile.owner = null;
  stay.onLeave();
  goHome(game, army);
  tellTiles(game, stay.tile);
}

/**
 * Turns a march back where it is, or brings the army home at once. The marching order that it has cost is given back.
 */
export function turnBack(game: Game, army: MapArmy, isAtOnce: boolean): void {
  const march = need(army.march, ArmyRefused.NOT_MARCHING);
  const walked = (game.now() - march.startTime) / (march.endTime - march.startTime);
  cancelJob(game, march);
  hideMarch(game, march.queueId);
  if (army.state !== FightState.SEIZE_GO) army.cargo.push(...priceOf(army.target!));
  if (isAtOnce) comeHome(game, army);
  else goHome(game, army, walked);
}

export function goHome(game: Game, army: MapArmy, share = 1): void {
  const way = { state: MarchState.HOMEWARD, from: army.target!, to: homeOf(game), share };
  walk(game, army, way, () => comeHome(game, army));
}

function comeHome(game: Game, army: MapArmy): void {
  const { cargo } = army;
  Object.assign(army, { state: FightState.LEISURE, target: null, march: null, cargo: [], warOf: undefined });
  giveItems(game, sumUp(cargo));
  tellArmy(game, army);
}

interface Way {
  /** One of `MarchState`, or `SEIZE_GO` of `QueueType`. */
  readonly state: number;
  readonly from: Spot;
  readonly to: Spot;
  /** The share of the way that is still ahead. */
  readonly share?: number;
}

function walk(game: Game, army: MapArmy, { state, from, to, share = 1 }: Way, arrive: () => void): void {
  const whole = marchSeconds(game, army.target!);
  const seconds = Math.max(1, Math.round(whole * share));
  const show = ({ queueId, startTime, endTime }: Job) => {
    const { name: playerName, camp: campId } = playerAsOwner(game);
    // The map places an army by its times, so one that has turned seems to have set out from the far end earlier.
    const times = { startTime: startTime - (whole - seconds), endTime, originalEndTime: endTime };
    const ends = { startX: from.x, startY: from.y, endX: to.x, endY: to.y };
    showMarch(game, { queueId, state, ...ends, ...times, playerName, campId });
  };
  const helps = army.state === FightState.CO_DEFENSE_GO || army.state === FightState.CO_DEFENSING_DONE;
  if (state === QueueType.SEIZE_GO) army.state = FightState.SEIZE_GO;
  else if (state === MarchState.OUTWARD) army.state = helps ? FightState.CO_DEFENSE_GO : FightState.GO_ATTACK;
  else army.state = helps ? FightState.CO_DEFENSING_BACK : FightState.GO_BACK;
  army.march = startJob(game, {
    queue: QueueType.MARCH,
    record: { state },
    seconds,
    items: SPEED_ITEMS,
    onShortened: show,
    onEnd({ queueId }) {
      army.march = null;
      hideMarch(game, queueId);
      arrive();
    },
  });
  // The army is sent first, since the map opens the menu of a new march only when it knows whose march it is.
  tellArmy(game, army);
  show(army.march);
}
