/** Ids of system parameters. */
export const PrisonParam = { BLOW_COST: 473, CATCH_ITEMS: 39601 } as const;

/** Ids of the parameters that list the texts that are said. */
export const Talk = {
  UNDER_BLOWS: 474,
  CAPTURE: { offer: 475, yes: 476, no: 484 },
  LOVE: { offer: 477, yes: 478, no: 485 },
} as const;
