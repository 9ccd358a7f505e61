// The defence of players' cities, and what a winner can plunder there. This works for the player's own city and for
// those of rivals.
import { TroopsType } from '#city/camp/messages';
import type { StorehouseRow } from '#city/storehouse/WareHouseProtectCFG';
import { rowsOf } from '#content/tables';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { WALL_ARMY } from '#warmap/army/armyRules';
import type { Amount } from '../bag/Bag';
import { charge, owned } from '../bag/items';
import type { Fighter, Side } from '../battle/Side';
import { sideOfRival } from '../battle/sides';
import { truceEndOf } from '../buff/buffs';
import { setTroops } from '../camp/soldiers';
import { City } from '../city/City';
import { mostDefenceAt, onOwnWall, ownWallLevel } from '../defence/wall';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { changePlayer } from '../player';
import { need } from '../refusal';
import type { Rival } from '../rivals';
import { rivalOf } from '../rivals';
import { sum } from '../sum';
import { HOUR } from '../time';
import type { Owner, Tile } from '../warmap/Tile';
import { isMine, playerAsOwner, playersCities } from '../warmap/tiles';
import { armyOf, sideOfArmy } from '../warmapArmy/Armies';

const STORES = [MoneyId.COPPER_COIN, MoneyId.FOOD, MoneyId.WOOD, MoneyId.STONES];
/**
 * The resources that can be plundered, with the fields that count the player's losses of the day. Copper isn't among
 * them, as no report has a line for it.
 */
const LOOT = new Map<number, 'plunderForage' | 'plunderWood' | 'plunderIronore'>([
  [MoneyId.FOOD, 'plunderForage'],
  [MoneyId.WOOD, 'plunderWood'],
  [MoneyId.STONES, 'plunderIronore'],
]);
const STOREHOUSES = rowsOf<StorehouseRow>('storehouse');
/** The share of the unprotected resources that a winner carries off. */
const PLUNDER_SHARE = 0.2;
/** Seconds after his last fight in which a rival recovers from all his losses. */
const RECOVERS_AFTER = HOUR / 2;

/** An army of the player or of a rival. */
export interface Force {
  readonly owner: Owner;
  readonly embattleId: number;
  /** The present state of a rival's heroes. It is missing for the player's armies, whose side `sideOfForce` returns. */
  side?: Side;
}

interface Wall {
  readonly level: number;
  readonly defence: number;
  readonly most: number;
}

interface RivalCity {
  defence: number;
  stores: Amount[];
  readonly garrison: Force[];
  recoversAt: number;
}

export class Cities {
  /** By the owners' ids, like `helpers`. */
  readonly rivals = new Map<string, RivalCity>();
  readonly helpers = new Map<string, Force[]>();
  /** When a rival's truce ends. */
  readonly truces = new Map<string, number>();
}

const fullDefenceAt = (level: number) => 1500 + 140 * level;

/** The city of a player. Refuses an id that is nobody's. */
export const cityOf = (game: Game, ownerId: string): Tile =>
  need(playersCities(game).find(({ owner }) => owner?.id === ownerId));

/** One of a rival's armies, with all its troops. The first stands on his wall. */
export const forceOfRival = (game: Game, rival: Rival, embattleId = 1): Force => ({
  owner: rival,
  embattleId,
  side: sideOfRival(game, rival, (embattleId % 100) - 1),
});

export const forceOfArmy = (game: Game, embattleId: number): Force => ({ owner: playerAsOwner(game), embattleId });

export function sideOfForce(game: Game, { side, embattleId }: Force): Side {
  if (side) return side;
  const own = sideOfArmy(game, armyOf(game, embattleId));
  return embattleId === WALL_ARMY ? onOwnWall(game, own) : own;
}

export const troopsOfForces = (game: Game, forces: readonly Force[]): number =>
  sum(forces, (force) => sum(sideOfForce(game, force).fighters, ({ troops }) => troops));

export function setForceTroops(game: Game, force: Force, leftOf: (fighter: Fighter) => number): void {
  const side = sideOfForce(game, force);
  const fighters = side.fighters.map((fighter) => ({ ...fighter, troops: leftOf(fighter) }));
  if (force.side) force.side = { ...side, fighters };
  else {
    const heroes = game.state(Heroes).owned;
    for (const { heroId, troops } of fighters) setTroops(game, heroes.get(heroId)!, TroopsType.WORLD, troops);
  }
}

function rivalCity(game: Game, { owner, level }: Tile): RivalCity {
  const rival = need(rivalOf(game, owner?.id));
  const { rivals } = game.state(Cities);
  const known = rivals.get(rival.id);
  if (known && game.now() < known.recoversAt) return known;
  const city = {
    defence: fullDefenceAt(level),
    stores: STORES.map((tid) => ({ tid, count: 400 * level ** 2 + (tid % 7) * 130 })),
    garrison: [forceOfRival(game, rival, WALL_ARMY)],
    recoversAt: Infinity,
  };
  rivals.set(rival.id, city);
  return city;
}

export function wallOf(game: Game, city: Tile): Wall {
  const { level } = city;
  if (!isMine(game, city)) return { level, defence: rivalCity(game, city).defence, most: fullDefenceAt(level) };
  const defence = game.player.cityDefense;
  return { level: ownWallLevel(game), defence, most: Math.max(defence, mostDefenceAt(ownWallLevel(game))) };
}

export const storesOf = (game: Game, city: Tile): Amount[] =>
  isMine(game, city) ? STORES.map((tid) => ({ tid, count: owned(game, tid) })) : rivalCity(game, city).stores;

/** What a winner would carry off. */
export function plunderOf(game: Game, city: Tile): Amount[] {
  const level = game.state(City).buildings.get(MainCityMapId.STORE)?.level ?? 1;
  const storehouse = isMine(game, city) ? STOREHOUSES[level] : undefined;
  return storesOf(game, city).flatMap(({ tid, count }) => {
    const tally = LOOT.get(tid);
    if (!tally) return [];
    const most = storehouse ? Math.max(0, storehouse.rob - game.player[tally]) : Infinity;
    const safe = Object.values(storehouse?.protect ?? {}).find(({ type }) => MoneyUtil.changeTypeToId(type) === tid);
    const open = Math.max(0, count - (safe?.val ?? 0));
    return { tid, count: Math.min(most, Math.floor(open * PLUNDER_SHARE)) };
  });
}

/** The owner's armies on the wall. */
export const garrisonOf = (game: Game, city: Tile): Force[] =>
  isMine(game, city) ? [forceOfArmy(game, WALL_ARMY)] : rivalCity(game, city).garrison;

/** The allies' armies on the wall, who fight before the garrison. Callers change this list itself. */
export function helpersOf(game: Game, { owner }: Tile): Force[] {
  const { helpers } = game.state(Cities);
  const { id } = need(owner);
  if (!helpers.has(id)) helpers.set(id, []);
  return helpers.get(id)!;
}

export function isUnderTruce(game: Game, city: Tile): boolean {
  const end = isMine(game, city) ? truceEndOf(game) : game.state(Cities).truces.get(city.owner?.id ?? '');
  return (end ?? 0) > game.now();
}

/** Takes defence and plunder from a city after a battle. */
export function damageCity(game: Game, city: Tile, defenceLost: number, plunder: readonly Amount[]): void {
  const defence = wallOf(game, city).defence - defenceLost;
  if (isMine(game, city)) {
    charge(game, plunder);
    changePlayer(game, { cityDefense: defence });
    for (const { tid, count } of plunder) {
      const tally = LOOT.get(tid)!;
      changePlayer(game, { [tally]: game.player[tally] + count });
    }
    return;
  }
  const stores = storesOf(game, city).map(({ tid, count }) => ({
    tid,
    count: count - (plunder.find((lost) => lost.tid === tid)?.count ?? 0),
  }));
  Object.assign(rivalCity(game, city), { defence, stores, recoversAt: game.now() + RECOVERS_AFTER });
}
