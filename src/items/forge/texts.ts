/**
 * Holds ids of texts, such as the one for a lack.
 */
export const TEXT_SHORT = 33133;
export const TEXT_NO_JEWELS = 56008;
