import { Manager } from '#core/state/Manager';

export const CITYWAR_FIGHT_TYPE = { MASS: 1, RAID: 2 } as const;
export const CityWarCost = { TOKENS: 1, MARCHING_ORDERS: 2, OFFICE: 3 } as const;
export const JJ_TIME_TYPE_FIVE = 1;
export const JJ_TIME_TYPE_TEN = 2;

/** An attack on a city that has been decided, and only lacks its army. */
export class CityWarParam {
  isjoin = false;
  /** One of `CITYWAR_FIGHT_TYPE`; 0 for a join. */
  fightType = 0;
  /** Whose war is joined. */
  atkId = '';
  targetPosX = 0;
  targetPosY = 0;
  /** One of `CityWarCost`. A use of the office has neither item nor count. */
  costType = 0;
  costPropsId = 0;
  costNum = 0;
  /** How long a rally gathers. */
  jjTimeType = 0;
}

export class CityWarManager extends Manager {
  /** The formation window takes it when it opens, with the tile in `WarfareManager.targetMapVo`. */
  sendCityWarParam: CityWarParam | null = null;
}
