/** The pages of the bag. */
export const PropTabType = {
  COMMON: 1,
  HERO: 2,
  EQUIP: 3,
  OTHER: 4,
  DRAGON_SOUL: 5,
  GOD_EQUIP: 6,
  HERO_SOUL: 7,
} as const;
