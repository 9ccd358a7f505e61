import { areaAt, TOWNS, townAt } from '#content/features/warmap/land';
import { rowsOf } from '#content/tables';
import { MapType } from '#core/const/MapType';
import type { CityCmdVo } from '#country/city/messages';
import { type CountryCityMsgVo, M_COUNTRY_CITY_INFO } from '#country/nation/messages';
import { MapState } from '#warmap/tile/MapConst';
import type { Side } from '../battle/Side';
import { sideOfRival } from '../battle/sides';
import { playerAsRival } from '../chart/ranking';
import { campOf, membersOf, writeLog } from '../country/Nation';
import { reportDeed } from '../deeds';
import { ServerDates } from '../events/Event';
import type { Game } from '../Game';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';
import { sum } from '../sum';
import { DAY } from '../time';
import { distanceOf, type Owner, type Spot, type Tile } from '../warmap/Tile';
import { homeOf, isMine, playerAsOwner, tellTiles, tileAt, tilesAround } from '../warmap/tiles';
import { guardsOf } from '../warmap/worth';
import { armiesOf, type MapArmy, sideOfArmy } from '../warmapArmy/Armies';

declare module '../deeds' {
  interface DeedKinds {
    nationWarDamage: "soldiers slain in nations' wars, of the city's group";
    takeCity: "cities that the player's nation has taken, of their group";
  }
}

export const RUN_FOR_SECONDS = 120;
/** The share of its guard that a city has when it has just been taken. */
const GUARD_AFTER_CONQUEST = 0.5;
const DEFENCE_A_LEVEL = 500;
/** The levels from which a city belongs to the second group and the third. */
const GROUPS_FROM = [64, 77];

interface NationWar {
  readonly attacker: Rival;
  readonly start: number;
  readonly end: number;
  /** The share of the attacking army that is left; 1 is all of it. */
  strength: number;
}

/**
 * The state of a nation's city, as far as its tile doesn't hold it. The tile's `camp` is the nation, and its `owner` is
 * the city's master.
 */
export class NationCity {
  /** The share of the city's guard that is left; 1 is all of it. */
  strength = 1;
  war: NationWar | null = null;
  runForEnd = 0;
  hasApplied = false;
  termEnd = 0;
  /** The player's kills in the last war for the city. */
  kills = 0;
  level = 1;
  progress = 0;

  constructor(readonly tile: Tile) {}
}

class NationCities {
  readonly byTile = new Map<Tile, NationCity>();
  /** The guards by their level. They are kept, since a list needs those of all cities. */
  readonly guards = new Map<number, Side>();
}

const CITY_TOWNS = TOWNS.filter(({ type }) => type === MapType.CITY_RES || type === MapType.ROYAL_RES);

export function cityAt(game: Game, spot: Spot): NationCity {
  const { byTile } = game.state(NationCities);
  const tile = tileAt(game, spot);
  const city = byTile.get(tile) ?? new NationCity(tile);
  byTile.set(tile, city);
  return city;
}

/** The city that a command names. */
export function cityNamed(game: Game, { posX, posY }: CityCmdVo): NationCity {
  const spot = { x: posX.value, y: posY.value };
  need(townAt(spot.x, spot.y)?.type === MapType.CITY_RES, Refused.GONE);
  return cityAt(game, spot);
}

export const allCities = (game: Game): NationCity[] => CITY_TOWNS.map((town) => cityAt(game, town));

export function nearestCity(game: Game, fits: (city: NationCity) => boolean): NationCity {
  const away = ({ tile }: NationCity) => distanceOf(tile, homeOf(game));
  const cities = allCities(game).filter((city) => city.tile.type === MapType.CITY_RES && fits(city));
  return need(cities.sort((a, b) => away(a) - away(b))[0]);
}

export const nameOfCity = ({ tile }: NationCity): string => townAt(tile.x, tile.y)?.name ?? '';
export const groupOf = ({ tile }: NationCity): number => 1 + GROUPS_FROM.filter((from) => tile.level >= from).length;
export const isOurs = (game: Game, { tile }: NationCity): boolean => tile.camp > 0 && tile.camp === campOf(game);
export const isMerged = (game: Game): boolean => game.state(ServerDates).merged > 0;

const isListed = (table: Readonly<Record<number, Spot | undefined>>, { x, y }: Spot) =>
  Object.values(table).some((row) => row?.x === x && row.y === y);
export const isCapital = (game: Game, { tile }: NationCity): boolean =>
  !isMerged(game) && isListed(rowsOf<Spot>('capital'), tile);
export const isFamous = (game: Game, { tile }: NationCity): boolean =>
  isMerged(game) && isListed(rowsOf<Spot>('famousCity'), tile);

export function weakened(side: Side, strength: number): Side {
  return {
    ...side,
    fighters: side.fighters.map((fighter) => ({ ...fighter, troops: Math.ceil(fighter.maxTroops * strength) })),
  };
}

export const troopsOfSide = ({ fighters }: Pick<Side, 'fighters'>): number => sum(fighters, ({ troops }) => troops);

/** The guard that defends a city. Its master brings no army of his own. */
export function guardOf(game: Game, { tile, strength }: NationCity): Side {
  const { guards } = game.state(NationCities);
  const side = guards.get(tile.level) ?? need(guardsOf(game, { ...tile, type: MapType.CITY_RES, owner: null }));
  guards.set(tile.level, side);
  return weakened(side, strength);
}

export const invadersOf = (game: Game, { attacker, strength }: NationWar): Side =>
  weakened(sideOfRival(game, attacker), strength);

/** Lists the attacker of a city. In the player's own war his troops are those of the armies on their way there. */
export function attackersOf(game: Game, { tile, war }: NationCity) {
  if (!war) return [];
  const { id: attackerId, camp: campId } = war.attacker;
  const isOnWay = ({ march, target }: MapArmy) => !!march && target?.x === tile.x && target.y === tile.y;
  const attackHp =
    attackerId === playerAsRival(game).id
      ? sum(armiesOf(game).filter(isOnWay), (army) => troopsOfSide(sideOfArmy(game, army)))
      : troopsOfSide(invadersOf(game, war));
  return [{ fightTime: war.end, attackHp, campId, attackerId }];
}

export const stateOf = ({ runForEnd }: NationCity): number => (runForEnd ? MapState.RUN_FOR : MapState.NORMAL);

export function defenceOf({ tile, strength }: NationCity): { now: number; most: number } {
  const most = DEFENCE_A_LEVEL * tile.level;
  return { now: Math.ceil(most * strength), most };
}

function cityRecord(game: Game, city: NationCity): Values<CountryCityMsgVo> {
  const { tile, war, level, progress } = city;
  const guard = guardOf(game, city);
  return {
    cityId: townAt(tile.x, tile.y)?.id,
    cityName: nameOfCity(city),
    cityX: tile.x,
    cityY: tile.y,
    cityType: tile.type,
    cityLV: tile.level,
    cityState: stateOf(city),
    campId: tile.camp,
    defense_CampId: tile.camp,
    masterId: tile.owner?.id ?? 0,
    cityHost: tile.owner?.name ?? '',
    soldierFight: guard.fight,
    defenseSoldierNum: troopsOfSide(guard),
    maxDefenseSoldierNum: troopsOfSide(weakened(guard, 1)),
    countryWarDefense: defenceOf(city).now,
    maxCountryWarDefense: defenceOf(city).most,
    ...(isCapital(game, city) && { capitalLv: level, capitalExp: progress }),
    ...(isFamous(game, city) && { famousCityLv: level, famousCityExp: progress, famousCityType: 1 }),
    ...(war && { countryWarFightEndTime: war.end, countryWarAttackCampId: war.attacker.camp }),
    attackerVoArray: attackersOf(game, city),
  };
}

export function tellAllCities(game: Game): void {
  game.send(M_COUNTRY_CITY_INFO, { cityList: allCities(game).map((city) => cityRecord(game, city)) });
}

/** Tells the client of any change of a city, for its tile, the list and the minimap. */
export function tellNationCity(game: Game, city: NationCity): void {
  const { x, y } = city.tile;
  tellTiles(game, city.tile);
  game.send(M_COUNTRY_CITY_INFO, { areaId: areaAt(x, y)?.id, cityList: [cityRecord(game, city)] });
}

export function setMaster(game: Game, city: NationCity, master: Owner | null): void {
  const termEnd = master ? game.now() + 3 * DAY : 0;
  city.tile.owner = master;
  Object.assign(city, { termEnd, runForEnd: 0, hasApplied: false });
  if (master) game.at(termEnd, () => city.termEnd === termEnd && setMaster(game, city, null));
  tellNationCity(game, city);
}

export const cityOfPlayer = (game: Game): NationCity | undefined =>
  allCities(game).find(({ tile }) => isMine(game, tile));

/**
 * The players who want to be the city's master, the most kills first. Two rivals always apply, with fewer kills than a
 * player who has conquered the city himself.
 */
export function applicantsOf(game: Game, city: NationCity): (Rival & { kills: number })[] {
  if (!city.runForEnd) return [];
  const rivals = membersOf(game)
    .slice(0, 2)
    .map((member, i) => ({ ...member, kills: city.tile.level * (2 - i) }));
  const own = city.hasApplied ? [{ ...playerAsRival(game), kills: city.kills }] : [];
  return [...rivals, ...own].sort((a, b) => b.kills - a.kills);
}

/** Gives the city to a camp; 0 makes it neutral. The player's nation then chooses its master. */
export function handOver(game: Game, city: NationCity, camp: number): void {
  const { tile } = city;
  for (const around of tilesAround(game, tile, 2))
    if (townAt(around.x, around.y)?.next_x === tile.x) around.camp = camp;
  tile.owner = null;
  const runForEnd = isOurs(game, city) ? game.now() + RUN_FOR_SECONDS : 0;
  Object.assign(city, {
    war: null,
    termEnd: 0,
    hasApplied: false,
    runForEnd,
    strength: camp ? GUARD_AFTER_CONQUEST : 1,
  });
  tellNationCity(game, city);
  if (!runForEnd) return;
  reportDeed(game, 'takeCity', { of: groupOf(city) });
  game.at(runForEnd, () => {
    if (city.runForEnd !== runForEnd) return;
    const mayRule = ({ id }: Rival) => id !== playerAsOwner(game).id || !cityOfPlayer(game);
    const winner = applicantsOf(game, city).find(mayRule) ?? null;
    setMaster(game, city, winner);
    if (winner) writeLog(game, '{0}当选为{1}{2}的城主', winner.name, nameOfCity(city), tile);
  });
}
