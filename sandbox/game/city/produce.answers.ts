/*
 * Works out what the resource buildings have made and when the wharf's ship is due, and hands both
 * out on request. Goods aren't stored as they are made: `halls` derives them from each building's
 * `harvested` time whenever the client is told or the player collects. Collecting moves that time
 * forward, so the same goods can't be counted twice. The ship follows the same idea with
 * `shipLeft`. Once `toldHarvest` is set, ticks keep the client's view of the buildings up to date.
 */
import {
  C_PRODUCE_HALL_PANEL,
  C_PRODUCE_RES_DRAW,
  M_PRODUCE_HALL_PANEL,
  M_PRODUCE_HALL_UPDATE,
} from '#city/produce/messages';
import type { ProduceLvRow } from '#city/produce/ProduceLvCfgVo';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import {
  C_BUILDING_WHARF_AWARD_GET,
  M_BUILDING_WHARF_AWARD,
  M_BUILDING_WHARF_AWARD_GET,
} from '#maincity/city/messages';
import { C_PRODUTION_RATE, M_PRODUTION_RATE } from '#player/role/messages';
import { addItems, sumUp } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { improvedYield } from '../science/Academy';
import { sum } from '../sum';
import { improvedCapacity } from '../talent/Talents';
import { HOUR, SLACK } from '../time';
import { type Building, City } from './City';

declare module '../deeds' {
  interface DeedKinds {
    harvest: 'times that the resource buildings were emptied';
    unloadShip: 'cargoes taken at the wharf';
  }
}

const LEVELS = rowsOf<Required<ProduceLvRow>>('produceLevel');
/** Buildings produce in lots. This is the number of seconds from one lot to the next. */
const LOT = 60;
/** The wharf's ship is away for this many seconds, and brings `CARGO`. */
const VOYAGE = 600;
const CARGO = [
  { tid: MoneyId.COPPER_COIN, count: 2000 },
  { tid: 111101, count: 1 },
];

/**
 * The row's key is the thousands of the id times 100, plus the level: id 3002 at level 5 gives
 * 305. Callers must expect that there is no such row.
 */
const rowOf = ({ id, level }: Building) => LEVELS[Math.floor(id / 1000) * 100 + level];

/** What a building makes in an hour. */
export const yieldOf = (building: Building) => rowOf(building)?.award ?? [];

const city = (game: Game) => game.state(City);

const halls = (game: Game) =>
  city(game).all.flatMap((building) => {
    const row = rowOf(building);
    if (!row) return [];
    // Only whole lots count. After 150 seconds this is 120, so a building that yields 600 an hour
    // holds 20.
    const seconds = Math.floor((game.now() - building.harvested) / LOT) * LOT;
    const [{ tid, count: plain }] = row.award;
    const hourly = improvedYield(game, tid, plain);
    const capacity = improvedCapacity(game, tid, row.capacity[0].count);
    // A full building stays at its capacity, and time spent beyond that yields nothing.
    const count = Math.min(capacity, Math.floor((hourly * seconds) / HOUR));
    return { id: building.id, produceTime: building.harvested, awardList: [{ tid, count }] };
  });

function tell(game: Game): void {
  city(game).toldHarvest = game.now();
  game.send(M_PRODUCE_HALL_UPDATE, { someArr: halls(game) });
}

const tellShip = (game: Game) =>
  game.send(M_BUILDING_WHARF_AWARD, { startTime: city(game).shipLeft, awardTime: city(game).shipLeft + VOYAGE });

/**
 * These are plain rates, so neither capacity nor the time since the last harvest plays a part.
 */
function answerProdutionRate(game: Game): void {
  const yields = city(game).all.flatMap(yieldOf);
  const hourly = (tid: number) =>
    sum(yields, (award) => (award.tid === tid ? improvedYield(game, tid, award.count) : 0));
  game.send(M_PRODUTION_RATE, {
    heroExpRate: hourly(MoneyId.GENERALS_EXP),
    woodRate: hourly(MoneyId.WOOD),
    stoneRate: hourly(MoneyId.STONES),
    foodRate: hourly(MoneyId.FOOD),
    copperRate: hourly(MoneyId.COPPER_COIN),
  });
}

function answerProduceResDraw(game: Game): void {
  // Buildings that hold nothing yet keep their old time, or else frequent harvesting would keep
  // throwing away their progress. The amounts are fixed here, before the times are reset.
  const ripe = halls(game).filter(({ awardList }) => awardList[0].count);
  for (const { id } of ripe) city(game).buildings.get(id)!.harvested = game.now();
  addItems(game, sumUp(ripe.flatMap(({ awardList }) => awardList)));
  tell(game);
  if (ripe.length) reportDeed(game, 'harvest');
}

function answerBuildingWharfAwardGet(game: Game): void {
  // This has to come before the voyage restarts. The next one counts from the claim, so cargoes
  // don't pile up while the player is away.
  need(game.now() + SLACK >= city(game).shipLeft + VOYAGE, Refused.TOO_EARLY);
  city(game).shipLeft = game.now();
  addItems(game, CARGO);
  game.send(M_BUILDING_WHARF_AWARD_GET, { awardList: CARGO });
  tellShip(game);
  reportDeed(game, 'unloadShip');
}

export default function produce(game: Game): void {
  game.on(C_PRODUTION_RATE, () => answerProdutionRate(game));
  game.on(C_PRODUCE_HALL_PANEL, () => {
    city(game).toldHarvest = game.now();
    game.send(M_PRODUCE_HALL_PANEL, { allArr: halls(game) });
  });
  game.onTick(() => {
    const { toldHarvest } = city(game);
    // Each `tell` sets `toldHarvest` anew, which limits these updates to one a lot.
    if (toldHarvest && game.now() >= toldHarvest + LOT) tell(game);
  });
  game.on(C_PRODUCE_RES_DRAW, () => answerProduceResDraw(game));

  // A player's first look at his city finds something to harvest, and the ship at the wharf.
  game.onSeed(() => {
    for (const building of city(game).all) building.harvested = game.now() - HOUR;
    city(game).shipLeft = game.now() - VOYAGE;
  });
  game.onEnter(() => tellShip(game));
  game.on(C_BUILDING_WHARF_AWARD_GET, () => answerBuildingWharfAwardGet(game));
}
