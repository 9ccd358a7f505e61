/** The kingdom's celebration only opens for the search for the dragon, so all events in its hall run on these days. */
export const CELEBRATION_DAYS = { days: [1, 7], every: 14 } as const;
