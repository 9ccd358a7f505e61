/** The types of tiles on the world map. */
export const MapType = {
  SPACE: 0,
  WOOD: 1,
  FARM: 2,
  ORE: 3,
  CITY_RES: 4,
  ROYAL_RES: 5,
  MONSTER: 6,
  PLAYER: 7,
  VILLAGE: 8,
  NANBAN: 9,
  FAMOUS_BOSS: 10,
  TREASURE_BOX: 11,
  SPECIAL_RESOURCE: 12,
  UNION_FORT: 13,
  SEIZE: 14,
  COUNTY_OUT: 15,
  FIELD_BOSS_1: 16,
  FIELD_BOSS_2: 17,
  FIELD_BOSS_3: 18,
  FIELD_BOSS_4: 19,
  FIELD_BOSS_5: 20,
  FIELD_BOSS_6: 21,
  FIELD_BOSS_7: 22,
  FIELD_BOSS_8: 23,
  FIELD_BOSS_9: 24,
  FIELD_BOSS_10: 25,
  CITY_RES_OUT: 26,
  ROYAL_RES_OUT: 27,
} as const;

const ORDINARY_RESOURCES: readonly number[] = [MapType.WOOD, MapType.FARM, MapType.ORE];

/** Whether a tile of this type is an ordinary resource point. */
export function isNormalResPoint(type: number): boolean {
  return ORDINARY_RESOURCES.includes(type);
}
