/** The kinds of work that the housekeeper does. */
export const HousekeeperType = { BUILD: 1, RESEARCH: 2, RECRUIT: 3 } as const;
export const HOUSEKEEPER_KINDS: readonly number[] = Object.values(HousekeeperType);

export const HousekeeperStates = { PAUSED: 0, RUNNING: 1 } as const;

/**
 * For several resource buildings of the same kind: the housekeeper upgrades only the one with the highest level, or
 * all.
 */
export const Manner = { ONE: 1, ALL: 2 } as const;

/** Ids of the parameters for buying actions: the price in gold, and the number of actions. */
export const HousekeeperParam = { PRICE: 7302000, ACTIONS: 7302001 } as const;
