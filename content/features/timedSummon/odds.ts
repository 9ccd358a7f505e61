/** Odds are in millionths. */
export const WHOLE = 1_000_000;
/** What being the favourite adds to a hero's odds. */
export const WISH_GAIN = 15_000;
/** Out of this many summons, one is sure to bring the favourite. */
export const SURE_EVERY = 50;
