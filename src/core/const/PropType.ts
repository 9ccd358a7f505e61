/** The kinds of items. */
export const PropType = {
  EQUIP: 1,
  JEWEL: 2,
  /** Debris of a hero: enough of it make the hero. */
  SOUL: 3,
  HERO_CARD: 4,
  DRAGON_SOUL: 5,
  GOD_EQUIP: 6,
  DEBRIS: 7,
  PET: 8,
  TREASURE: 9,
  /** Counted as a currency, not in the bag. */
  VIRTUAL: 10,
  GOODS: 11,
  TREASURE_MATERIAL: 12,
} as const;
