/** Odds are in millionths. */
export const WHOLE = 1_000_000;
/** What being the favourite adds to a hero's odds. */
export const WISH_GAIN = 15_000;
/** One summon of so many is sure to bring him. */
export const SURE_EVERY = 50;
