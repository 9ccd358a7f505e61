/** The tabs of a hero's window in their order. A hero may lack some; the others then move together. */
export const PanelTabType = {
  HERO_INFO_TAB: 0,
  HERO_LEVEL_UP: 1,
  HERO_UPGRADESTAR: 2,
  HERO_DRAGON_SOUL: 3,
  GOD_EQUIP: 4,
} as const;
