export const GodEquipConst = {
  GOD_EQUIP_RULE_LANGUAGE_ID: 7614001,
  GOD_EQUIP_REBUILD_RULE_LANGUAGE_ID: 7614002,
  TOP_QUALITY: 3,
  /** Only pieces with this star and the highest quality can be raised to the top star. */
  RAISED_STAR: 5,
  TOP_STAR: 6,
} as const;

/** Which pieces a list shows. */
export const Scope = { ALL: 0, BAG: 1, WORN: 2 } as const;
export const BonusType = { ATTRIBUTE: 1, SKILL: 2 } as const;
/** What a step towards the top star gives. */
export const StarStepGain = { BASE: 1, NEW_ATTRIBUTE: 2, NEXT_STAR: 3 } as const;
