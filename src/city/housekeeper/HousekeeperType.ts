/** The kinds of work that the housekeeper does. */
export const HousekeeperType = { BUILD: 1, RESEARCH: 2, RECRUIT: 3 } as const;
export const HOUSEKEEPER_KINDS: readonly number[] = Object.values(HousekeeperType);

export const HousekeeperStates = { PAUSED: 0, RUNNING: 1 } as const;

/** Of a kind of resource building he upgrades the highest, or all. */
export const Manner = { ONE: 1, ALL: 2 } as const;

/** The parameters of a purchase: its price in gold, and the actions that it brings. */
export const HousekeeperParam = { PRICE: 7302000, ACTIONS: 7302001 } as const;
