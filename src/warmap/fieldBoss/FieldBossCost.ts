const TEAM_TEXTS = [7622201, 7622202, 7622203, 7622204];

export const FieldBossCost = {
  FIELD_BOSS_TEAM_NAME: TEAM_TEXTS,
  /** The number of tokens in one purchase. */
  PROPS_A_PURCHASE: 1000,
  PARAM_MOST_AWARDS: 7622201,
  PARAM_MOST_PROPS: 7622202,
  PARAM_PRICES: 7622203,
} as const;
