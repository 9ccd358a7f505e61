/**
 * Holds the id of one text, exported for other modules.
 */
export const TEXT_TOO_WEAK = 994750;
