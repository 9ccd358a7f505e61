/**
 * Ids of two texts, exported for the code that shows them.
 */
export const TEXT_NOT_RUNNING = 994223;
export const TEXT_NO_ATTACKS = 994245;
