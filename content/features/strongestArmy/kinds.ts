/** The deeds that score, each with its points, in the order of the kinds of score. */
export const ARMY_SCORES = [
  { deed: 'recruitSoldiers', points: 1 },
  { deed: 'beatMonster', points: 500 },
  { deed: 'gatherTrip', points: 300 },
  { deed: 'takeVillage', points: 300 },
  { deed: 'nationWar', points: 500 },
] as const;
