/** The kinds of items. */
export const PropType = {
  EQUIP: 1,
  JEWEL: 2,
  /** Pieces of a hero. With enough of them, the player gets the hero. */
  SOUL: 3,
  HERO_CARD: 4,
  DRAGON_SOUL: 5,
  GOD_EQUIP: 6,
  DEBRIS: 7,
  PET: 8,
  TREASURE: 9,
  /** These items are counted like a currency, and aren't in the bag. */
  VIRTUAL: 10,
  GOODS: 11,
  TREASURE_MATERIAL: 12,
} as const;
