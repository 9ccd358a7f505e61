/**
 * The ids of the main city's buildings. For buildings that produce resources, this is the id of the kind; single
 * buildings have the following ids.
 */
export const MainCityMapId = {
  MAINCITY: 1,
  FORGE: 2,
  SCIENCE: 3,
  ALTAR: 4,
  WALL: 5,
  STORE: 6,
  CAMP: 7,
  BEAUTYHOME: 8,
  PRISON: 9,
  MARKET: 10,
  ARENA: 11,
  EXPEDITION: 12,
  LOTTERY: 13,
  INFANTRY_CAMP: 14,
  CAVALRY_CAMP: 15,
  WHARF: 16,
  PET_BUILDING: 17,
  UPGRADE_QUALITY_SCHOOL: 18,
  HEROPUB: 19,
  PRODUCE_FOOD: 1000,
  PRODUCE_WOOD: 2000,
  PRODUCE_STONE: 3000,
  PRODUCE_TRAINING: 4000,
  PRODUCE_COPPER: 5000,
} as const;

/** The three barracks. */
export const CAMP_BUILDING_ID_ARRAY: readonly number[] = [
  MainCityMapId.CAMP,
  MainCityMapId.INFANTRY_CAMP,
  MainCityMapId.CAVALRY_CAMP,
];

/** The type of troops that each barracks trains. */
export const CAMP_BUILD_TYPE = { INFANTRY: 1, CAVALRY: 2, BOWMEN: 3 } as const;

/** The kinds of buildings that can be built on an empty plot. */
export const ResBuildTypeIdList: readonly number[] = [
  MainCityMapId.PRODUCE_FOOD,
  MainCityMapId.PRODUCE_WOOD,
  MainCityMapId.PRODUCE_STONE,
  MainCityMapId.PRODUCE_COPPER,
];
