// What monsters, resource points, villages and boxes hold, and who guards them.
import { MANORS, manorIdOf } from '#content/features/warmap/manors';
import { isNormalResPoint, MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { amountsOf } from '#items/prop/amounts';
import type { ManorRow } from '#warmap/store/configs';
import type { Amount } from '../bag/Bag';
import type { Side } from '../battle/Side';
import { sideOfRival, sideOfRows } from '../battle/sides';
import type { Game } from '../Game';
import { rivalOf } from '../rivals';
import type { Tile } from './Tile';

type Kind = Pick<Tile, 'type' | 'level'>;

export const TRIBUTES = 5;
export const TRIBUTE_SECONDS = 30;
const BANDITS = [9001, 9002, 9003];
const YIELDS: Readonly<Record<number, number | undefined>> = {
  [MapType.WOOD]: MoneyId.WOOD,
  [MapType.FARM]: MoneyId.FOOD,
  [MapType.ORE]: MoneyId.STONES,
};

export const manorOf = ({ type, level }: Kind): ManorRow | undefined => MANORS[manorIdOf(type, level)];

/** The awards for the first monster or the first village of a level. */
export const firstAwardsOf = (kind: Kind): Amount[] => amountsOf(manorOf(kind)?.first_award);

/** A monster's loot, one tribute, what a box holds, or what gatherers may find by the way. */
export const awardsOf = (kind: Kind): Amount[] => amountsOf(manorOf(kind)?.normal_award);

/** The currency of a resource point. */
export const yieldCurrency = ({ type }: Kind): number => YIELDS[type] ?? 0;

/** What an army gathers in an hour. */
export const gatherSpeedOf = ({ level }: Kind): number => 36_000 * (1 + level);

/** The `left` of a tile that nobody has touched. */
export function fullStoreOf({ type, level }: Kind): number {
  if (isNormalResPoint(type)) return 5000 * level;
  return type === MapType.VILLAGE ? TRIBUTES : 0;
}

/** Whom an attacker meets: the rival who holds the tile, a nation city's guard, or bandits as strong as the table says. */
export function guardsOf(game: Game, tile: Tile): Side | null {
  const rival = rivalOf(game, tile.owner?.id);
  if (rival) return sideOfRival(game, rival);
  if (tile.type === MapType.CITY_RES) {
    return sideOfRows(
      game,
      [...BANDITS, ...BANDITS].map((heroId) => ({ heroId, level: tile.level })),
    );
  }
  const fight = manorOf(tile)?.deploy_fight;
  if (!fight || tile.owner) return null;
  const rows = Array.from({ length: Math.min(6, 1 + Math.floor(tile.level / 2)) }, (_, at) => ({
    heroId: BANDITS[at % BANDITS.length],
    level: 3 * tile.level - 2,
  }));
  const strength = fight / sideOfRows(game, rows).fight;
  const side = sideOfRows(
    game,
    rows.map((row) => ({ ...row, strength })),
  );
  return { ...side, fight };
}
