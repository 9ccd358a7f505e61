/** The activities of the world map; 300 more is the id of the activity's icon. */
export const WarActivityId = {
  ROYAL_BATTLE: 1,
  NANBAN_INVASION: 2,
  FAMOUS_BOSS: 3,
  FAMOUS_BOSS2: 4,
} as const;
