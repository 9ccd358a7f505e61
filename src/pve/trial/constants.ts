/** What the button of the team window does. */
export const TrialMode = { FIGHT: 1, SWEEP: 2 } as const;

/**
 * The trial's system parameters. For a sweep, the player must have passed the floor, and have the main-city level or
 * the VIP level.
 */
export const TrialParam = {
  SWEEP_FLOOR: 117,
  SWEEP_LEVEL: 118,
  SWEEP_VIP: 119,
  RESET_COSTS: 283,
  RESETS: 284,
} as const;
