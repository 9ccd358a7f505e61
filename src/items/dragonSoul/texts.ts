/**
 * Names two numeric text ids for other modules to share.
 */
export const TEXT_TAKE_OFF = 44032;
export const TEXT_REPLACE = 44033;
