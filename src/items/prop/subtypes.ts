/** What a hero wears, in the order of the slots. */
export const PropEquipSubType = {
  WEAPON: 1,
  HELMET: 2,
  ARMOR: 3,
  RING: 4,
  /** The treasure and the war horse are levelled and starred, not strengthened. */
  BAOWU: 5,
  ZHANMA: 6,
} as const;

/** The slots of god equipment. */
export const GodEquipType = { WRISTBAND: 1, NECKLACE: 2, EARRINGS: 3, BRACELET: 4 } as const;

/** What becomes of debris; that of heroes is counted the same way. */
export const DebrisSubType = {
  /** The forge makes equipment of it. */
  NO_COMPOUND: 0,
  CAN_COMPOUND: 1,
  SOUL_STONE_COMPOUND: 2,
} as const;

export const PropGoodsSubType = {
  /** For use in random events, such as catching a prisoner. */
  RAND_EVENT: 1,
} as const;
