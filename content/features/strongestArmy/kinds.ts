/** What scores, each with the points for one, by its kind of score from 1. */
export const ARMY_SCORES = [
  { deed: 'recruitSoldiers', points: 1 },
  { deed: 'beatMonster', points: 500 },
  { deed: 'gatherTrip', points: 300 },
  { deed: 'takeVillage', points: 300 },
  { deed: 'nationWar', points: 500 },
] as const;
