// Apart from the records, so that the stand-in can read them without the client's managers.

/** Achievements of any other type count levels. */
export const COUNTS_ACTIVATIONS = 1;
export const AchieveState = { OPEN: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;
