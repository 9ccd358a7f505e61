/**
 * Holds the numeric ids of texts that belong to the banquet.
 */
export const TEXT_CHOOSE_FIRST = 996211;
export const TEXT_FLOOR = 7731430;
