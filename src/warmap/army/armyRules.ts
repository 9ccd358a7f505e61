import { MapType } from '#core/const/MapType';

export const FIELD_ARMIES: readonly number[] = [1, 2, 3, 4];
/** The first of the armies on the wall. */
export const WALL_ARMY = 101;
export const ARMY_PLACES: readonly number[] = [1, 2, 3, 4, 5, 6];

/** What an army is being chosen for. */
export const MapBattleTeamItemType = { DEFAULT: 0, FIGHT: 1, CO_DEFENSE: 2, SEIZE: 3 } as const;

/** How a march is turned back: with the first or the second recall item, or free of charge through a talent. */
export const RecallType = { PLAIN_ITEM: 1, FINE_ITEM: 2, FREE: 3 } as const;

/** The system parameter with the share of his troops that a hero needs to set out, in ten-thousandths. */
export const PARAM_LEAST_TROOPS = 661;

export const hasTroopsToFight = (hero: { leftBingli: number; totalHp: number }, leastShare: number): boolean =>
  hero.leftBingli >= Math.floor((hero.totalHp * leastShare) / 10000);

const WILD: readonly number[] = [MapType.MONSTER, MapType.NANBAN, MapType.FAMOUS_BOSS];

/** Marching orders are spent on monsters and bosses; gathering and war between players need none. */
export const costsOrders = (type: number): boolean =>
  WILD.includes(type) || (type >= MapType.FIELD_BOSS_1 && type <= MapType.FIELD_BOSS_10);
