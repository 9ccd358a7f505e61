/*
 * Builds the answer to a look at one map tile. `detailsOf` joins the basics of the tile, its
 * guards and what `holdingsOf` finds for its type, and then lets the registered tile rules add to
 * the result or replace parts of it. `defendersOf` turns a battle side into the form that the
 * client shows. Nothing here changes the tile or the player's conquests.
 */
import { townAt } from '#content/features/warmap/land';
import { isNormalResPoint, MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import type { MapCheckMsgVo, MapDefendingTeamMsgVo } from '#warmap/tile/records';
import type { Amount } from '../bag/Bag';
import { owned } from '../bag/items';
import type { Fighter, Side } from '../battle/Side';
import type { Game } from '../Game';
import type { Values } from '../records';
import { sum } from '../sum';
import { HOUR } from '../time';
import { Conquests } from './conquests';
import type { Tile } from './Tile';
import { basicsOf, isMine, TileRules } from './tiles';
import {
  awardsOf,
  firstAwardsOf,
  fullStoreOf,
  gatherSpeedOf,
  guardsOf,
  TRIBUTE_SECONDS,
  TRIBUTES,
  yieldCurrency,
} from './worth';

type Details = Values<MapCheckMsgVo>;

const STORES = [MoneyId.COPPER_COIN, MoneyId.FOOD, MoneyId.WOOD, MoneyId.STONES];
const REFRESH_SECONDS = 10;
const TOWN_DEFENCE_A_LEVEL = 500;

/** Awards of which nothing has been taken yet. */
export const untouched = (amounts: readonly Amount[]) =>
  amounts.map((amount) => ({ ...amount, leftCount: amount.count }));

/** The power of a side is shared out to its heroes by this measure. */
const strengthOf = ({ attack, defence }: Fighter) => attack + defence;

/** A side as the entry of `defendingTeam`; `loadOf` says what one soldier of a hero carries. */
export function defendersOf(
  { fighters, fight }: Side,
  teamId = 1,
  loadOf = (_heroId: number) => 1,
): Values<MapDefendingTeamMsgVo> {
  // The `|| 1` keeps the division below from giving NaN when all strengths are 0. With a `fight`
  // of 1,000 and strengths of 300 and 100, the heroes get 750 and 250. Each share is rounded by
  // itself, so the sum can differ slightly from `fight`.
  const strengths = sum(fighters, strengthOf) || 1;
  const heroList = fighters.map(({ quality = 0, ...fighter }) => ({
    place: fighter.place,
    heroId: fighter.heroId,
    level: fighter.level,
    quality,
    leftHp: fighter.troops,
    totalHp: fighter.maxTroops,
    fight: Math.round((fight * strengthOf(fighter)) / strengths),
    weight: Math.ceil(fighter.troops * loadOf(fighter.heroId)),
  }));
  return { teamId, heroList };
}

function pointOf(game: Game, tile: Tile): Details {
  // A point without an owner is not a rival's, so it gets no capture times. For a rival's, the
  // capture is dated to the start of the current hour, which keeps it from lying in the future.
  const isRivals = tile.owner !== null && !isMine(game, tile);
  return {
    outputAwards: [{ tid: yieldCurrency(tile), count: fullStoreOf(tile), leftCount: tile.left }],
    collectSpeed: gatherSpeedOf(tile),
    collectCD: REFRESH_SECONDS,
    ...(isRivals && { captureTime: game.now() - (game.now() % HOUR), captureLimitTime: HOUR }),
  };
}

function holdingsOf(game: Game, tile: Tile): Details {
  if (isNormalResPoint(tile.type)) return pointOf(game, tile);
  if (tile.type === MapType.PLAYER) {
    // The player's own city shows his real stock. Another's is computed from level and currency,
    // so that looking twice gives the same numbers: at level 5 it is 10,000 plus between 0 and
    // 780.
    const countOf = (tid: number) => (isMine(game, tile) ? owned(game, tid) : 400 * tile.level ** 2 + (tid % 7) * 130);
    return { collectList: STORES.map((tid) => ({ tid, count: countOf(tid) })) };
  }
  if (tile.type === MapType.CITY_RES) {
    // Both fields get the same value, so a town appears with its full defence: 2,000 at level 4.
    const defence = TOWN_DEFENCE_A_LEVEL * tile.level;
    return { countryWarCityDefense: defence, maxCountryWarCityDefense: defence };
  }
  // Types that returned above never get here. What remains gets its awards, and monsters and
  // villages also whether the player has passed them: a monster by the strongest level beaten, a
  // village by its exact level.
  const { monsterLevel, villageLevels } = game.state(Conquests);
  const awards = { firstAwards: untouched(firstAwardsOf(tile)), outputAwards: untouched(awardsOf(tile)) };
  if (tile.type === MapType.MONSTER) return { ...awards, isPass: Number(tile.level <= monsterLevel) };
  if (tile.type !== MapType.VILLAGE) return awards;
  return {
    ...awards,
    isPass: Number(villageLevels.has(tile.level)),
    tributeTotalCount: TRIBUTES,
    tributeLeftCount: tile.left,
    tributeTotalTime: TRIBUTE_SECONDS,
  };
}

export function detailsOf(game: Game, tile: Tile): Details {
  const guards = guardsOf(game, tile);
  const own: Details = {
    ...basicsOf(tile),
    targetX: tile.x,
    targetY: tile.y,
    mapName: townAt(tile.x, tile.y)?.name ?? '',
    defendingTeam: guards ? [defendersOf(guards)] : [],
    ...holdingsOf(game, tile),
  };
  // The rules are applied in order, and a later one wins where two set the same field. The target
  // is the object just built, so nothing shared is altered.
  return Object.assign(own, ...game.rules(TileRules).details.map((add) => add(tile)));
}
