// Not in `records.ts`, which imports the client's managers: the stand-in needs these constants without them.

/** The achievement type that counts active formations. All other types count levels. */
export const COUNTS_ACTIVATIONS = 1;
export const AchieveState = { OPEN: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;
