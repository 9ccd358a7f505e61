/** What the button of the team window does. */
export const TrialMode = { FIGHT: 1, SWEEP: 2 } as const;

/** The trial's system parameters. A sweep needs the floor and one of the two levels. */
export const TrialParam = {
  SWEEP_FLOOR: 117,
  SWEEP_LEVEL: 118,
  SWEEP_VIP: 119,
  RESET_COSTS: 283,
  RESETS: 284,
} as const;
