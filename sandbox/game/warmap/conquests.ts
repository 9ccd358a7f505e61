// What the player has beaten on the map, and the awards for it. The callers give him these awards.
import { MapType } from '#core/const/MapType';
import { M_MONSTER_MAX_LV } from '#warmap/tile/messages';
import type { Start } from '../../Account';
import type { Amount } from '../bag/Bag';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import type { Tile } from './Tile';
import { awardsOf, firstAwardsOf, manorOf } from './worth';

const BEATEN: Readonly<Record<Start, number>> = { new: 0, middle: 4, late: 15 };

export class Conquests {
  /** The strongest monster so far. */
  monsterLevel: number;
  readonly villageLevels = new Set<number>();

  constructor(start: Start) {
    this.monsterLevel = BEATEN[start];
  }
}

/** Refuses a monster that the player may not attack yet. */
export function needMonsterOpen(game: Game, { level }: Pick<Tile, 'level'>): void {
  need(game.player.mainCityLv.value >= (manorOf({ type: MapType.MONSTER, level })?.city_lvl ?? 0), Refused.LEVEL);
  need(level <= game.state(Conquests).monsterLevel + 1, Refused.NOT_MET);
}

/** Opens the next level, and returns the loot. Call it before `clearTile`. */
export function beatMonster(game: Game, tile: Tile): Amount[] {
  const conquests = game.state(Conquests);
  if (tile.level <= conquests.monsterLevel) return awardsOf(tile);
  conquests.monsterLevel = tile.level;
  game.send(M_MONSTER_MAX_LV, { level: tile.level });
  return firstAwardsOf(tile);
}

/** Returns the awards for the first village of its level, and nothing for later ones. */
export function passVillage(game: Game, tile: Tile): Amount[] {
  const { villageLevels } = game.state(Conquests);
  const isFirst = !villageLevels.has(tile.level);
  villageLevels.add(tile.level);
  return isFirst ? firstAwardsOf(tile) : [];
}
