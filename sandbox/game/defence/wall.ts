/*
 * Derives from a wall's level what it is worth in defence: its greatest strength, its room for
 * allies' armies and the bonuses of those who fight on it. The figures come from the level table
 * and two fixed bonuses a level. A level without a row, such as 0 for a city with no wall, gives
 * zero instead of failing.
 */
import { rowsOf } from '#content/tables';
import type { LevelRow } from '#content/tables/buildingLevel';
import { AttType } from '#core/const/AttType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { Side } from '../battle/Side';
import { City } from '../city/City';
import type { Game } from '../Game';

const LEVELS = rowsOf<Record<number, LevelRow | undefined>>('buildingLevel')[MainCityMapId.WALL]!;
const BONUS_A_LEVEL = { attack: 10, defence: 15 };

/**
 * The number of rows is the top level only while levels run from 1 without gaps.
 */
export const TOP_WALL = Object.keys(LEVELS).length;

export const ownWallLevel = (game: Game): number => game.state(City).buildings.get(MainCityMapId.WALL)?.level ?? 0;
export const mostDefenceAt = (level: number): number => LEVELS[level]?.data ?? 0;
/** How many allies' armies a wall has room for. */
export const placesAt = (level: number): number => LEVELS[level]?.data2 ?? 0;

export const wallBonusesAt = (level: number) => [
  { type: AttType.GONG_JI, value: BONUS_A_LEVEL.attack * level },
  { type: AttType.FANG_YU, value: BONUS_A_LEVEL.defence * level },
];

/** The player's garrison as it fights from his wall. */
export function onOwnWall(game: Game, side: Side): Side {
  // At level 3 each fighter gains 30 attack and 45 defence. The fighters are copied, so the side
  // passed in keeps its own values.
  const level = ownWallLevel(game);
  const fighters = side.fighters.map((fighter) => ({
    ...fighter,
    attack: fighter.attack + BONUS_A_LEVEL.attack * level,
    defence: fighter.defence + BONUS_A_LEVEL.defence * level,
  }));
  return { ...side, fighters };
}
