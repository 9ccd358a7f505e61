/** The activities of the world map. An activity's icon has this id plus 300. */
export const WarActivityId = {
  ROYAL_BATTLE: 1,
  NANBAN_INVASION: 2,
  FAMOUS_BOSS: 3,
  FAMOUS_BOSS2: 4,
} as const;
