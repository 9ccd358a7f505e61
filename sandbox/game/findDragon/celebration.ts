/** The kingdom's celebration opens for the search for the dragon alone, so all that is in its hall runs with it. */
export const CELEBRATION_DAYS = { days: [1, 7], every: 14 } as const;
