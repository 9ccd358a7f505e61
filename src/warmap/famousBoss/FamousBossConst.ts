const AREA_KIND_TEXTS = [7622101, 7622102, 7622103];

export const FamousBossConst = {
  /** A text for each type of area, from 1. */
  CITY_LANG_ID: AREA_KIND_TEXTS,
  /** For each type of area, the highest level that may attack there. */
  PARAM_LEVEL_CAPS: 310,
  PARAM_DAILY_START: 387,
  PARAM_FREE_ATTACKS: 7622101,
  /** A list with the price of each attack that can be bought. */
  PARAM_PRICES: 7622102,
} as const;

export const TalkType = { ON_MAP: 1, DESCRIPTION: 2 } as const;
