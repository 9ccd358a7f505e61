/** The pages of the bag's window, from left to right. */
export const BagViewTab = {
  COMMON: 0,
  HERO: 1,
  EQUIP: 2,
  OTHER: 3,
  DRAGON_SOUL: 4,
  GOD_EQUIP: 5,
  HERO_SOUL: 6,
} as const;
