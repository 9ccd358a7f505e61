/** The system parameters about heroes. */
export const HeroParam = {
  /** The hero's level that opens his slots for a treasure and a war horse. */
  HIGH_GRADE_LEVEL: 177,
  /** The highest aptitude. Grades depend on the share of it that a hero has. */
  FULL_APTITUDE: 211,
  /** The list of ways to get materials. */
  MATERIAL_WAYS: 355,
  // The star from which a hero has these, counted in steps.
  SOUL_WEAPON_SHOWN: 859,
  SOUL_WEAPON_OPEN: 860,
  GOD_EQUIP_OPEN: 877,
  SIEGE_BASE: 963,
  SIEGE_DIVISOR: 964,
  LOAD_BASE: 965,
  LOAD_DIVISOR: 966,
  FREE_SHARES: 2001,
  SHARE_GOLD: 2002,
} as const;
