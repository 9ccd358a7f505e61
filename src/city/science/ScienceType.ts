/** The categories, which are the tabs of the academy. */
export const ScienceType = { ECONOMY: 0, HERO: 1, ARMY: 2 } as const;
