/**
 * Holds ids of texts for other modules to import.
 */
export const TEXT_FULL = 33348;
export const TEXT_DEAD = 33350;
export const TEXT_COVERED = 33380;
export const TEXT_ALL_DEAD = 33382;
