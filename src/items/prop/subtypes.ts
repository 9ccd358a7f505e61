/** The slots of a hero's equipment, in their order. */
export const PropEquipSubType = {
  WEAPON: 1,
  HELMET: 2,
  ARMOR: 3,
  RING: 4,
  /** A hero's treasure and war horse have levels and stars, and aren't strengthened. */
  BAOWU: 5,
  ZHANMA: 6,
} as const;

/** The slots of god equipment. */
export const GodEquipType = { WRISTBAND: 1, NECKLACE: 2, EARRINGS: 3, BRACELET: 4 } as const;

/** What the player can compose from debris. The subtypes of heroes' debris have the same numbers. */
export const DebrisSubType = {
  /** The forge makes equipment from this debris. */
  NO_COMPOUND: 0,
  CAN_COMPOUND: 1,
  SOUL_STONE_COMPOUND: 2,
} as const;

export const PropGoodsSubType = {
  /** Used in random events, such as the capture of a prisoner. */
  RAND_EVENT: 1,
} as const;
