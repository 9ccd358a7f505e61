/** The reasons to refuse a command that only armies have, as ids of texts. */
export const ArmyRefused = {
  AWAY: 7403001,
  HERO_AWAY: 7403002,
  EMPTY: 7403003,
  WEAK: 7403004,
  NO_ORDERS: 7403005,
  TARGET_GONE: 7403006,
  NO_SOLDIERS: 7403007,
  HELD_BY_FRIEND: 7403008,
  AREA_LOCKED: 7403009,
  NOT_MARCHING: 7403010,
} as const;
