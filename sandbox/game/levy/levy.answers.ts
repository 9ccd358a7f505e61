/*
 * Lets the player pay reputation for goods from the cities of his nation, a few times per city
 * before he must wait. One time per city, at which its levies are full again, is the whole record;
 * the number taken and the next return are worked out from it. The client gets the list on
 * request, and a levy moves that time further on.
 */
import { lotOf, TOWNS } from '#content/features/warmap/land';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { CityCmdVo } from '#country/city/messages';
import { C_MAP_LEVY, C_MAP_LEVY_DATA, C_MAP_PART_LEVY_DATA, M_MAP_LEVY, M_MAP_LEVY_DATA } from '#warmap/levy/messages';
import { TEXT_NONE_LEFT } from '#warmap/levy/texts';
import type { Amount } from '../bag/Bag';
import { addItems, charge, giveItems } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { untouched } from '../warmap/details';
import type { Tile } from '../warmap/Tile';
import { addToDetails, tileAt } from '../warmap/tiles';

declare module '../deeds' {
  interface DeedKinds {
    levy: 'levies on cities of the nation';
  }
}
const MOST = 3;
const COMES_BACK_AFTER = 600;
const PRICE = [{ tid: MoneyId.REPUTATION, count: 50 }];
const CITIES = TOWNS.filter(({ type }) => type === MapType.CITY_RES);

/**
 * Both collections are keyed by the tile object itself, so a city must be looked up through tileAt
 * and not rebuilt from its coordinates.
 */
class Levies {
  /** When each city has all its levies again. */
  readonly fullAt = new Map<Tile, number>();
  /** The cities whose levies the client knows. It keeps a levy until it hears that the city has changed hands. */
  readonly told = new Set<Tile>();
}

const awardsOf = ({ level }: Tile): Amount[] => [
  { tid: MoneyId.COPPER_COIN, count: 100 * level },
  { tid: MoneyId.FOOD, count: 60 * level },
  { tid: MoneyId.WOOD, count: 60 * level },
];

export default function levy(game: Game): void {
  const isOurs = ({ type, camp }: Tile) => type === MapType.CITY_RES && camp === game.player.camp.value;
  const tileOf = ({ posX, posY }: CityCmdVo) => tileAt(game, { x: posX.value, y: posY.value });
  const fullAt = (city: Tile) => Math.max(game.now(), game.state(Levies).fullAt.get(city) ?? 0);
  // Each levy adds 600 seconds to fullAt. Levies at 0 and 100 put it at 1200, so at 100 two are
  // taken (1100 / 600, rounded up) and the next returns at 1200 - 600 = 600. At 700 one is still
  // taken, and it returns at 1200.
  const takenFrom = (city: Tile) => Math.ceil((fullAt(city) - game.now()) / COMES_BACK_AFTER);

  function tellLevies(tiles: readonly Tile[]): void {
    const { told } = game.state(Levies);
    // Must come before the filter below, which lets through the cities that are ours now and those
    // told of earlier, even if they have been lost since.
    for (const city of tiles.filter(isOurs)) told.add(city);
    const levyList = tiles
      .filter((city) => told.has(city))
      .map((city) => {
        const taken = takenFrom(city);
        return {
          posX: city.x,
          posY: city.y,
          campId: city.camp,
          awards: awardsOf(city),
          levyCosts: PRICE,
          maxLevyCount: MOST,
          leftCount: MOST - taken,
          cdTime: COMES_BACK_AFTER,
          nextTime: taken ? fullAt(city) - (taken - 1) * COMES_BACK_AFTER : 0,
        };
      });
    // An empty list would stop the client's watch over the levies that it knows.
    if (levyList.length) game.send(M_MAP_LEVY_DATA, { levyList });
  }

  // Enough for six levies at 50 each.
  game.onSeed((start) => start !== 'new' && addItems(game, [{ tid: MoneyId.REPUTATION, count: 300 }]));
  game.on(C_MAP_LEVY_DATA, () => tellLevies(CITIES.map((city) => tileAt(game, city))));
  game.on(C_MAP_PART_LEVY_DATA, ({ list }) => tellLevies(list.map(tileOf)), { list: [new CityCmdVo()] });
  game.on(C_MAP_LEVY, (place) => {
    const city = tileOf(place);
    need(isOurs(city), Refused.NO_RIGHT);
    need(takenFrom(city) < MOST, TEXT_NONE_LEFT);
    // Paid before the levy is recorded, so a refused payment uses up none of the city's levies.
    charge(game, PRICE);
    game.state(Levies).fullAt.set(city, fullAt(city) + COMES_BACK_AFTER);
    giveItems(game, awardsOf(city));
    reportDeed(game, 'levy');
    game.send(M_MAP_LEVY, { posX: city.x, posY: city.y });
  });

  addToDetails(game, (city) => {
    if (city.type !== MapType.CITY_RES) return undefined;
    // If no rival belongs to the city's camp, the pick below finds nobody and the name stays
    // empty.
    const holders = game.world.rivals.filter(({ camp }) => camp === city.camp);
    const first = [
      { tid: MoneyId.GOLD_COIN, count: 5 * city.level },
      { tid: MoneyId.REPUTATION, count: 10 * city.level },
    ];
    return {
      firstName: holders[Math.floor(holders.length * lotOf(city.x, city.y, 14))]?.name ?? '',
      firstAwards: untouched(first),
      outputAwards: untouched(awardsOf(city)),
    };
  });
}
