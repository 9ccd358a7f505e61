/*
 * Answers the commands about the cities of the nations: claiming and rebuilding them, repairing
 * their guard, building them up and giving them up. Two kinds of ownership matter: isOurs asks
 * whether a city belongs to the player's nation, isMine whether the player himself is its master.
 * Builds holds the player's counters for free and paid building, from which the prices follow. At
 * the end the file also adds the state of cities to the map tiles and their details.
 */
import { areaAt, CAPITAL_AREA } from '#content/features/warmap/land';
import { rowsOf } from '#content/tables';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { RebuildType } from '#country/city/cityRecords';
import {
  C_CAPITAL_BUILD,
  C_COUNTRY_CITY_GIVE_UP,
  C_FAMOUS_CITY_BUILD,
  C_FAMOUS_CITY_GIVE_UP,
  C_MAP_CITY_EVACUATE,
  C_MAP_REBUILD_APPLY,
  C_MAP_REBUILD_DATA,
  C_MAP_REPAIR,
  type CityCmdVo,
  M_CAPITAL_BUILD,
  M_CAPITAL_INFO,
  M_COUNTRY_CITY_GIVE_UP,
  M_FAMOUS_CITY_BUILD,
  M_FAMOUS_CITY_GIVE_UP,
  M_FAMOUS_CITY_INFO,
  M_MAP_CITY_EVACUATE,
  M_MAP_REBUILD_APPLY,
  M_MAP_REBUILD_DATA,
} from '#country/city/messages';
import { C_COUNTRY_CITY_INFO } from '#country/nation/messages';
import type { Amount } from '../bag/Bag';
import { canPay, charge } from '../bag/items';
import { campOf, onNationInfo, writeLog } from '../country/Nation';
import { officeOf, useRight } from '../country/offices';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { HOUR } from '../time';
import { defendersOf } from '../warmap/details';
import { addToDetails, addToTiles, isMine, playerAsOwner } from '../warmap/tiles';
import {
  applicantsOf,
  cityAt,
  cityNamed,
  cityOfPlayer,
  defenceOf,
  groupOf,
  guardOf,
  handOver,
  isCapital,
  isFamous,
  isOurs,
  type NationCity,
  nameOfCity,
  nearestCity,
  setMaster,
  stateOf,
  tellAllCities,
  tellNationCity,
  troopsOfSide,
} from './cities';

/**
 * Codes for the client. An application is answered with one of these even when it is refused.
 */
const ApplyError = { NONE: 0, FOREIGN: 1, NOT_NOW: 2, TWICE: 3, TOO_POOR: 5, HAS_CITY: 6 };
const TEXT_GUARD_FULL = 7609023;
const TEXT_AT_WAR = 7609024;
/** In hundredths of a percent. */
const REPAIR_SHARE = 2500;
const FREE_CAPITAL_BUILDS = 2;
const FREE_FAMOUS_AFTER = 4 * HOUR;
const PARAM = { FAMOUS_LEVEL: 647, CAPITAL_LEVEL: 691, CAPITAL_GOLD: 7609001 };

interface LevelRow {
  readonly need_progress: number;
  readonly per_progress: number;
  readonly price_begin?: number;
  readonly price_add?: number;
}

/**
 * capitalToday counts free and paid builds together, famousBought only the paid ones. famousFreeAt
 * is the time from which the next famous build is free; 0 means at once.
 */
class Builds {
  capitalToday = 0;
  famousBought = 0;
  famousFreeAt = 0;
}

/**
 * The price grows with the level of the tile, not with the level that building raises. On a tile
 * of level 5 a claim costs 1000 copper and 1000 wood, a repair 250 of each.
 */
const supplies = ({ tile }: NationCity, each: number): Amount[] =>
  [MoneyId.COPPER_COIN, MoneyId.WOOD].map((tid) => ({ tid, count: each * tile.level }));
const claimPrice = (city: NationCity) => supplies(city, 200);
const repairPrice = (city: NationCity) => supplies(city, 50);

const builds = (game: Game) => game.state(Builds);
/**
 * The free builds come off the count first: three builds today mean one bought.
 */
const capitalBought = (game: Game) => Math.max(0, builds(game).capitalToday - FREE_CAPITAL_BUILDS);
const placeOf = ({ tile }: NationCity) => ({ posX: tile.x, posY: tile.y });

/**
 * Finds the city that a command names and refuses it unless it belongs to the player's nation.
 */
function ownCity(game: Game, command: CityCmdVo): NationCity {
  const city = cityNamed(game, command);
  need(isOurs(game, city), Refused.NO_RIGHT);
  return city;
}

/**
 * Sends the applicants, prices and deadline of a city, together with the city that the player
 * already holds, if there is one.
 */
function tellTerms(game: Game, city: NationCity): void {
  const held = cityOfPlayer(game);
  game.send(M_MAP_REBUILD_DATA, {
    killsRank: applicantsOf(game, city).map(({ id, name, level, kills }) => ({ playerId: id, name, level, kills })),
    costProps: claimPrice(city),
    repairCostProps: repairPrice(city),
    fixPercent: REPAIR_SHARE,
    endTime: city.runForEnd,
    isApply: Number(city.hasApplied),
    occupyCityPosArray: held ? [{ ...placeOf(held), mapName: nameOfCity(held) }] : [],
  });
}

/**
 * Either enters the player for a city or, for a rebuild, makes him its master at once. Nothing is
 * spent before all conditions except the price have been met.
 */
function apply(game: Game, city: NationCity, isRebuild: boolean): number {
  if (!isOurs(game, city)) return ApplyError.FOREIGN;
  // The comparison with 0 binds first. A rebuild therefore needs a city with no run for it going
  // on, and an application needs one that is.
  if (city.tile.owner || isRebuild === city.runForEnd > 0) return ApplyError.NOT_NOW;
  if (city.hasApplied) return ApplyError.TWICE;
  if (cityOfPlayer(game)) return ApplyError.HAS_CITY;
  // The office's right is used up only for a rebuild. When it has no uses left, and for every
  // application, the price is paid instead.
  if (!isRebuild || !useRight(game, 'free_build')) {
    if (!canPay(game, claimPrice(city))) return ApplyError.TOO_POOR;
    charge(game, claimPrice(city));
  }
  if (isRebuild) setMaster(game, city, playerAsOwner(game));
  else city.hasApplied = true;
  return ApplyError.NONE;
}

/**
 * Gives a city up in the name of the nation. The caller decides whether this kind of city may be
 * given up, and the player must hold some office.
 */
function giveUp(game: Game, city: NationCity, isAllowed: boolean): void {
  need(isAllowed && officeOf(game), Refused.NO_RIGHT);
  need(!city.war, TEXT_AT_WAR);
  // This comes last of the checks because it spends one of today's uses. A refusal for war must
  // not cost one.
  need(useRight(game, 'abandon_city_num'), Refused.NO_MORE_TODAY);
  handOver(game, city, 0);
  writeLog(game, '{0}下令放弃了{1}{2}', game.player.name, nameOfCity(city), city.tile);
}

/**
 * Adds one step of building to a city, for the capital and famous cities alike. The caller
 * supplies the table and the price, and raises its own counter afterwards, so the price is still
 * worked out from the earlier builds.
 */
function build(
  game: Game,
  city: NationCity,
  levels: Readonly<Record<number, LevelRow | undefined>>,
  goldOf: (row: LevelRow) => number,
): void {
  const row = need(levels[city.level]);
  // Without a row for the next level the city is at its top, which is refused before any gold is
  // taken.
  need(levels[city.level + 1], Refused.AT_TOP);
  if (goldOf(row)) charge(game, [{ tid: MoneyId.GOLD_COIN, count: goldOf(row) }]);
  city.progress += row.per_progress;
  // Progress beyond the need is not carried over. With a need of 100, a step of 10 from 95 gives
  // the next level with progress 0.
  if (city.progress >= row.need_progress) Object.assign(city, { level: city.level + 1, progress: 0 });
  tellNationCity(game, city);
  reportDeed(game, 'buildNation');
}

/**
 * Sends both sets of building counters. After one capital build today one is still free and none
 * is bought.
 */
function tellBuilds(game: Game): void {
  const { capitalToday: todayCount, famousBought, famousFreeAt } = builds(game);
  const isFree = famousFreeAt <= game.now();
  game.send(M_CAPITAL_INFO, {
    todayCount,
    freeCount: Math.max(0, FREE_CAPITAL_BUILDS - todayCount),
    buyCount: capitalBought(game),
  });
  game.send(M_FAMOUS_CITY_INFO, {
    freeCount: Number(isFree),
    buyCount: famousBought,
    nextFreeTime: isFree ? 0 : famousFreeAt,
  });
}

function answerMapRepair(game: Game, command: C_MAP_REPAIR): void {
  const city = ownCity(game, command);
  need(city.tile.owner, Refused.NOT_POSSIBLE);
  need(city.strength < 1, TEXT_GUARD_FULL);
  charge(game, repairPrice(city));
  // Strength is a share from 0 to 1, and a repair adds 0.25. From 0.9 it stops at 1, though the
  // price is the same.
  city.strength = Math.min(1, city.strength + REPAIR_SHARE / 10_000);
  tellNationCity(game, city);
  tellTerms(game, city);
}

function answerMapCityEvacuate(game: Game, command: C_MAP_CITY_EVACUATE): void {
  const city = cityNamed(game, command);
  // Only the master may leave the city; belonging to the same nation is not enough.
  need(isMine(game, city.tile), Refused.NO_RIGHT);
  setMaster(game, city, null);
  game.send(M_MAP_CITY_EVACUATE, placeOf(city));
}

function answerCapitalBuild(game: Game, command: C_CAPITAL_BUILD): void {
  const city = ownCity(game, command);
  need(isCapital(game, city));
  need(game.player.mainCityLv.value >= parameter(PARAM.CAPITAL_LEVEL), Refused.LEVEL);
  // Settled before the counter moves, so the first two builds of the day are free.
  const isFree = builds(game).capitalToday < FREE_CAPITAL_BUILDS;
  // The price rises with each build bought today: the third build costs the basic gold once, the
  // fourth twice.
  build(game, city, rowsOf<LevelRow>('capitalLvlUp'), () =>
    isFree ? 0 : parameter(PARAM.CAPITAL_GOLD) * (capitalBought(game) + 1),
  );
  // Counted only after build has gone through, so a refused build uses up neither a free one nor a
  // step in price.
  builds(game).capitalToday++;
  tellBuilds(game);
  game.send(M_CAPITAL_BUILD, placeOf(city));
}

function answerFamousCityBuild(game: Game, command: C_FAMOUS_CITY_BUILD): void {
  const city = ownCity(game, command);
  need(isFamous(game, city));
  need(game.player.mainCityLv.value >= parameter(PARAM.FAMOUS_LEVEL), Refused.LEVEL);
  const isFree = builds(game).famousFreeAt <= game.now();
  // With a beginning price of 20 and an addition of 10, a player who has bought two today pays 40
  // for the next.
  build(game, city, rowsOf<LevelRow>('famousCityLvlUp'), ({ price_begin = 0, price_add = 0 }) =>
    isFree ? 0 : price_begin + price_add * builds(game).famousBought,
  );
  // A free build starts the wait for the next one and leaves the paid price as it was. The timer
  // tells the client when the wait is over.
  if (isFree) {
    builds(game).famousFreeAt = game.now() + FREE_FAMOUS_AFTER;
    game.at(builds(game).famousFreeAt, () => tellBuilds(game));
  } else builds(game).famousBought++;
  tellBuilds(game);
  game.send(M_FAMOUS_CITY_BUILD, placeOf(city));
}

export default function nationCities(game: Game): void {
  onNationInfo(game, () => {
    const held = cityOfPlayer(game);
    // A player who has changed his nation, or whose city has changed hands, cannot stay master of
    // a city that is no longer his nation's.
    if (held && !isOurs(game, held)) setMaster(game, held, null);
    tellBuilds(game);
  });
  // famousFreeAt is left out on purpose: the wait of four hours runs on across midnight.
  game.onNewDay(() => Object.assign(builds(game), { capitalToday: 0, famousBought: 0 }));
  game.on(C_COUNTRY_CITY_INFO, () => tellAllCities(game));
  game.on(C_MAP_REBUILD_DATA, (command) => tellTerms(game, cityNamed(game, command)));
  game.on(C_MAP_REBUILD_APPLY, (command) => {
    const errorId = apply(game, cityNamed(game, command), command.type.value === RebuildType.REBUILD);
    game.send(M_MAP_REBUILD_APPLY, { errorId });
  });
  game.on(C_MAP_REPAIR, (command) => answerMapRepair(game, command));
  game.on(C_MAP_CITY_EVACUATE, (command) => answerMapCityEvacuate(game, command));
  game.on(C_COUNTRY_CITY_GIVE_UP, (command) => {
    const city = ownCity(game, command);
    // By this command the nation can give up cities in the capital area, but not its own capital.
    giveUp(game, city, areaAt(city.tile.x, city.tile.y)?.id === CAPITAL_AREA && !isCapital(game, city));
    game.send(M_COUNTRY_CITY_GIVE_UP, placeOf(city));
  });
  game.on(C_FAMOUS_CITY_GIVE_UP, (command) => {
    const city = ownCity(game, command);
    giveUp(game, city, isFamous(game, city));
    game.send(M_FAMOUS_CITY_GIVE_UP, placeOf(city));
  });
  game.on(C_CAPITAL_BUILD, (command) => answerCapitalBuild(game, command));
  game.on(C_FAMOUS_CITY_BUILD, (command) => answerFamousCityBuild(game, command));

  // Adds the city's state to its tile on the map. Tiles of other types get nothing, and the fields
  // of war appear only while there is one.
  addToTiles(game, (tile) => {
    if (tile.type !== MapType.CITY_RES) return undefined;
    const city = cityAt(game, tile);
    const { war } = city;
    if (!war) return { mapState: stateOf(city) };
    const { camp } = war.attacker;
    return {
      mapState: stateOf(city),
      declareCamp: [camp],
      countryWarAttackCampId: camp,
      countryWarFightTime: war.start,
      countryWarFightEndTime: war.end,
    };
  });
  // Adds what the client shows when a city is opened: its defence, its guard and its bonuses.
  addToDetails(game, (tile) => {
    if (tile.type !== MapType.CITY_RES) return undefined;
    const city = cityAt(game, tile);
    const percent = (text: string, value: number) => `${text} <font color='#22e122'>+${value}%</font>`;
    return {
      mapState: stateOf(city),
      captureLimitTime: city.termEnd,
      countryWarCityDefense: defenceOf(city).now,
      defendingTeam: [defendersOf(guardOf(game, city))],
      buffDescArray: [percent('全国粮草产量', groupOf(city) + city.level), percent('全国木材产量', groupOf(city))],
    };
  });

  game.onGm({ module: '国家', desc: '本国夺下最近的城池', cmd: 'win city', example: 'win city' }, () => {
    const city = nearestCity(game, () => true);
    // The kills are set to the guard's number of troops before the city changes hands, as though
    // the whole guard had been beaten.
    city.kills = troopsOfSide(guardOf(game, city));
    handOver(game, city, campOf(game));
  });
}
